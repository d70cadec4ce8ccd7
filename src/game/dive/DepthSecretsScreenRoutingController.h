#pragma once

#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "kit/sound/SoundManager.h"

// The page of the dive has music of its own.
class DepthSecretsScreenRoutingController : public Component,
                                            public INavBarActivateListener,
                                            public INavBarFreezeListener
{
public:
    void Construct(SoundManager& sounds) { _sounds = &sounds; }

    void OnNavBarActivate() override { ChangeMusic(AudioName::MainThemeMusic, AudioName::DepthSecretsAmbient); }
    void OnNavBarFreeze() override { ChangeMusic(AudioName::DepthSecretsAmbient, AudioName::MainThemeMusic); }

private:
    void ChangeMusic(AudioName from, AudioName to)
    {
        // A page freezes when the finger begins to move it, and again when another one is chosen.
        if (std::exchange(_music, to) != to)
            _sounds->ChangeSound({0.3f, Ease::Linear, from, to});
    }

    SoundManager* _sounds = nullptr;
    AudioName _music = AudioName::MainThemeMusic;
};
