#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/ClickArea.h"
#include "engine/controls/Toggle.h"
#include "kit/sound/SoundManager.h"

#include <optional>

// Plays the sound of the control on its node. Silent without a sound manager, as in layout tests.
class ControlSound : public Component
{
public:
    explicit ControlSound(AudioName audioName) : _audioName(audioName) {}

    // Pass nullopt if the owner of the control plays a sound that depends on the outcome.
    void SetSound(std::optional<AudioName> audioName) { _audioName = audioName; }

protected:
    void Play()
    {
        if (_soundManager && _audioName)
            _soundManager->PlaySound(*_audioName);
    }

private:
    std::optional<AudioName> _audioName;
    OptionalService<SoundManager> _soundManager;
};

class ButtonAudioController : public ControlSound
{
public:
    using ControlSound::ControlSound;
    void OnCreate() override { Find<Button>()->OnClick.Add(this, &ButtonAudioController::Play); }
};

// Sounds at every change, on and off alike.
class ToggleAudioController : public ControlSound
{
public:
    using ControlSound::ControlSound;
    void OnCreate() override { Find<Toggle>()->OnValueChanged.Add(this, &ToggleAudioController::Play); }
};

class InputHandlerAudioController : public ControlSound
{
public:
    using ControlSound::ControlSound;
    void OnCreate() override { Find<ClickArea>()->OnClick.Add(this, &InputHandlerAudioController::Play); }
};
