#pragma once

#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "kit/sound/AudioName.h"

class AppAnalytics;
class DepthSecretsEnergyBarView;
class DiveNotificationProvider;
class SoundManager;
class UnLockerController;

// The page of the dive: the map below its header. It has music of its own.
class DepthSecretsScreenRoutingController : public NavBarFrameContent,
                                            public INavBarActivateListener,
                                            public INavBarFreezeListener,
                                            public INavBarResetListener
{
public:
    using Super = NavBarFrameContent;

    static DepthSecretsScreenRoutingController& Build(Node& page, const NavBarTab& tab);

    void Construct(
        SoundManager& sounds, UnLockerController& unLockers, DiveNotificationProvider& badge, AppAnalytics& analytics);

    void OnNavBarActivate() override;
    void OnNavBarFreeze() override { ChangeMusic(AudioName::DepthSecretsAmbient, AudioName::MainThemeMusic); }
    void OnNavBarReset() override { OnNavBarFreeze(); }

private:
    void OnBackButtonClick();
    void ChangeMusic(AudioName from, AudioName to);

    Ref<DepthSecretsEnergyBarView> _energy;
    SoundManager* _sounds = nullptr;
    UnLockerController* _unLockers = nullptr;
    DiveNotificationProvider* _badge = nullptr;
    AppAnalytics* _analytics = nullptr;
    AudioName _music = AudioName::MainThemeMusic;
};
