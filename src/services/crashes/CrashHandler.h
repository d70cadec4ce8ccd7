#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "engine/frame/MainThreadQueue.h"
#include "services/crashes/BaseCrashProvider.h"
#include "services/crashes/CrashHandlerConfig.h"
#include "services/crashes/NativeCrashHandlers.h"

#include <memory>

// Knows how earlier runs have ended, and watches this one. Create it before the game and destroy it after the game,
// because its destructor marks the orderly end of the process.
class CrashHandler : public Object, public ITickable
{
public:
    using Providers = std::vector<std::unique_ptr<ICrashProvider>>;

    CrashHandler(
        std::filesystem::path folder, INativeCrashHandlers& native, int apiLevel, CrashHandlerSettings settings = {});
    ~CrashHandler() override;

    // Raised in the first frame after a hang.
    Event<CrashReadResult> OnPotentialAnrDetected;

    // Returns the same records until they are marked as reported, but at no more than three starts.
    LastCrashesInfo GetLastCrashes() const;
    void MarkCrashesReported();
    bool HasLastCrash() const { return !GetLastCrash().IsEmpty(); }
    CrashReadResult GetLastCrash() const;
    // Stays true when they are reported.
    bool HadCrashesThisLaunch() const { return _hadCrashes; }
    // A new id at each start.
    std::string GetLastCrashesId() const { return _crashesId; }

    // Takes effect at the next start.
    void SetConfig(const std::string& json) { _configService.SetConfig(json); }

    static Providers BuildIosProvider();
    void Tick() override { _mainThread.Run(); }

private:
    void Setup(int apiLevel);
    Providers BuildAndroidProvider(int apiLevel);
    // From any thread.
    void NotifyPotentialAnr(CrashReadResult record);

    const std::filesystem::path _folder;
    INativeCrashHandlers& _native;
    CrashHandlerSettings _settings;
    CrashHandlerConfigService _configService;
    MainThreadQueue _mainThread;
    Providers _crashInfoProvider;
    std::string _crashesId;
    bool _hadCrashes = false;
};
