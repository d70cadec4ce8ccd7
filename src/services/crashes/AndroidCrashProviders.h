#pragma once

#include "services/crashes/BaseCrashProvider.h"
#include "services/crashes/CrashHandlerConfig.h"
#include "services/crashes/NativeCrashHandlers.h"

// A provider whose records come from a handler of the system.
class BaseAndroidCrashProvider : public BaseCrashProvider
{
public:
    BaseAndroidCrashProvider(std::filesystem::path folder, INativeCrashHandlers& native)
        : BaseCrashProvider(std::move(folder)),
          _native(native)
    {
    }

    void Setup() override
    {
        BaseCrashProvider::Setup();
        ReadInfoFile();
        InstallHandler();
    }

protected:
    virtual void InstallHandler() = 0;

    INativeCrashHandlers& _native;
};

// Runs that ended without recording a reason.
class AndroidNativeExitInfoProvider : public BaseAndroidCrashProvider
{
public:
    using BaseAndroidCrashProvider::BaseAndroidCrashProvider;

    std::string FileName() const override { return "exit_info.json"; }

    // Installs the handler first, so that what it finds is offered at this start already.
    void Setup() override
    {
        BaseCrashProvider::Setup();
        InstallHandler();
        ReadInfoFile();
    }

protected:
    void InstallHandler() override { _native.InstallExitInfo(FolderName / FileName()); }
};

class AndroidNativeCrashProvider : public BaseAndroidCrashProvider
{
public:
    using BaseAndroidCrashProvider::BaseAndroidCrashProvider;

    std::string FileName() const override { return "uncaught_exception.json"; }

protected:
    void InstallHandler() override { _native.InstallUncaughtCrash(FolderName / FileName()); }
};

// Hangs. Their records are read even if the watchdog is off.
class AndroidNativeAnrProvider : public BaseAndroidCrashProvider
{
public:
    AndroidNativeAnrProvider(
        std::filesystem::path folder, INativeCrashHandlers& native, AnrWatchdogConfig config, AnrCallback callback)
        : BaseAndroidCrashProvider(std::move(folder), native),
          _config(config),
          _callbackProxy(std::move(callback))
    {
    }

    std::string FileName() const override { return "crash_info.json"; }

protected:
    void InstallHandler() override
    {
        if (!_config.Enabled)
            return;
        const int timeout = _config.TimeoutMs > 0 ? _config.TimeoutMs : AnrWatchdogConfig::GetDefault().TimeoutMs;
        _native.InstallAnrWatchdog(FolderName / FileName(), timeout, _callbackProxy, _config.RelaunchOnDetect);
    }

private:
    const AnrWatchdogConfig _config;
    const AnrCallback _callbackProxy;
};
