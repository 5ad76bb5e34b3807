@echo off
rem Starts the game, building it first if need be. "play --help" lists the options.
setlocal
rem Some computers and compilers' consoles have these variables, and the build would take them for its own settings.
set "Platform="
set "Version="
where dotnet >nul 2>nul
if errorlevel 1 (echo The .NET 10 SDK is missing. Install it, or a later one, so that "dotnet" is on the PATH.) else dotnet run --project "%~dp0src\Vantor.Desktop" --configuration Release -- %*
rem After a double click the console closes with this script, before anybody has read what went wrong.
if not %errorlevel%==0 if "%~1"=="" (pause & exit /b %errorlevel%)
