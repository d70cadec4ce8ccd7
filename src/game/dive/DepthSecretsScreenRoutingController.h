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
                                            public INavBarThawListener,
                                            public INavBarResetListener
{
public:
    static DepthSecretsScreenRoutingController& Build(Node& page, const NavBarTab& tab);

    void OnNavBarActivate() override;
    void OnNavBarFreeze() override { ChangeMusic(AudioName::DepthSecretsAmbient, AudioName::MainThemeMusic); }
    void OnNavBarThaw() override { ChangeMusic(AudioName::MainThemeMusic, AudioName::DepthSecretsAmbient); }
    void OnNavBarReset() override { OnNavBarFreeze(); }

private:
    void OnBackButtonClick();
    void ChangeMusic(AudioName from, AudioName to);

    Ref<DepthSecretsEnergyBarView> _energy;
    Service<SoundManager> _sounds;
    Service<UnLockerController> _unLockers;
    Service<DiveNotificationProvider> _badge;
    Service<AppAnalytics> _analytics;
    AudioName _music = AudioName::MainThemeMusic;
};
