#pragma once

#include "base/container/Container.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/preferences/Preferences.h"

#include <vector>

class ISavableContainer
{
public:
    virtual ~ISavableContainer() = default;
    virtual void Save() = 0;
};

// Writes all changed state containers once at the end of a frame. When the player leaves the game, everything saved
// goes to the disk at once: the system may end a covered game without a word.
class StateSaver : public Object, public ILateTickable, public IDisposable, public ILifeCycleSubscriber
{
public:
    StateSaver(Preferences& preferences, AppLifeCycleController& lifeCycle);
    ~StateSaver() override;

    void Register(ISavableContainer& container);
    void SetDirty() { _isDirty = true; }
    void Save();

    void LateTick() override { Save(); }
    void Dispose() override { SaveToDisk(); }

    void OnAppFocus(bool hasFocus) override;
    void OnAppPause(bool isPaused) override;
    void OnAppQuit() override { SaveToDisk(); }

private:
    void SaveToDisk();

    Preferences& _preferences;
    AppLifeCycleController& _lifeCycle;
    std::vector<ISavableContainer*> _containers;
    bool _isDirty = false;
};
