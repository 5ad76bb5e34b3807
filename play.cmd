@echo off
rem Starts the game, building it first if need be. "play --help" lists the options.
where dotnet >nul 2>nul || (echo The .NET 10 SDK is missing. Install it, so that "dotnet" is on the PATH. & exit /b 1)
dotnet run --project "%~dp0src\Vantor.Desktop" --configuration Release -- %*
