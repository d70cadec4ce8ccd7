#include "services/crashes/CrashHandler.h"

#include "base/random/Guid.h"
#include "services/crashes/AndroidCrashProviders.h"
#include "services/crashes/CrashInfoJsonParser.h"

namespace
{
// From this API level on, the system's exit information also contains crashes.
constexpr int FirstLevelWithCrashesInExitInfo = 30;

// An error in one provider must not stop the others, nor the game.
void CallEachProvider(const CrashHandler::Providers& providers, void (ICrashProvider::*operation)())
{
    for (const auto& provider : providers)
    {
        try
        {
            (*provider.*operation)();
        }
        catch (const std::exception&)
        {
        }
    }
}
}

CrashHandler::CrashHandler(
    std::filesystem::path folder, INativeCrashHandlers& native, int apiLevel, CrashHandlerSettings settings)
    : _folder(std::move(folder)),
      _native(native),
      _settings(std::move(settings)),
      _configService(_settings, _folder)
{
    Setup(apiLevel);
}

CrashHandler::~CrashHandler()
{
    _native.MarkExpectedQuit();
}

void CrashHandler::Setup(int apiLevel)
{
    _crashesId = NewGuid();
    _crashInfoProvider = BuildAndroidProvider(apiLevel);
    CallEachProvider(_crashInfoProvider, &ICrashProvider::Setup);
    _hadCrashes = HasLastCrash();
}

CrashHandler::Providers CrashHandler::BuildAndroidProvider(int apiLevel)
{
    Providers providers;
    providers.push_back(std::make_unique<AndroidNativeExitInfoProvider>(_folder, _native));
    if (apiLevel < FirstLevelWithCrashesInExitInfo)
        providers.push_back(std::make_unique<AndroidNativeCrashProvider>(_folder, _native));
    providers.push_back(std::make_unique<AndroidNativeAnrProvider>(
        _folder, _native, _settings.Config.AnrWatchdog,
        [this](const std::string& record) { NotifyPotentialAnr(CrashInfoJsonParser::Parse(record)); }));
    return providers;
}

CrashHandler::Providers CrashHandler::BuildIosProvider()
{
    Providers providers;
    providers.push_back(std::make_unique<IosCrashHandlerPlug>());
    return providers;
}

void CrashHandler::NotifyPotentialAnr(CrashReadResult record)
{
    _mainThread.Post([this, record = std::move(record)] { OnPotentialAnrDetected(record); });
}

LastCrashesInfo CrashHandler::GetLastCrashes() const
{
    LastCrashesInfo info{.CrashesId = _crashesId};
    for (const auto& provider : _crashInfoProvider)
        for (const CrashReadResult& record : provider->GetAll())
        {
            info.LastCrashes.push_back(record);
            info.WasRelaunchedDueToAnr |= record.WasRelaunchedDueToAnr();
            info.WasInBackground |= record.Background;
            info.HasCrashes = true;
        }
    return info;
}

void CrashHandler::MarkCrashesReported()
{
    CallEachProvider(_crashInfoProvider, &ICrashProvider::Clear);
}

CrashReadResult CrashHandler::GetLastCrash() const
{
    for (const auto& provider : _crashInfoProvider)
        if (provider->Has())
            return provider->GetLast();
    return CrashReadResult::Empty();
}
