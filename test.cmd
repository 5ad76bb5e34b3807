@echo off
rem Builds with warnings as errors, checks the format and runs every test. Those of the window open real windows.
setlocal
if not "%~1"=="" echo It builds with warnings as errors, checks the format and runs every test. It takes minutes and no options.
if "%~1"=="--help" exit /b 0
if "%~1"=="-h" exit /b 0
if not "%~1"=="" exit /b 1
where dotnet >nul 2>nul || (echo The .NET 10 SDK is missing. Install it, or a later one, so that "dotnet" is on the PATH. & exit /b 1)
cd /d "%~dp0"
rem Some computers and compilers' consoles have these variables, and the build would take them for its own settings.
set "Platform="
set "Version="
dotnet build Vantor.slnx --configuration Release --verbosity quiet --nologo || exit /b 1
dotnet format Vantor.slnx --verify-no-changes --no-restore || exit /b 1
dotnet test --solution Vantor.slnx --configuration Release --no-build
