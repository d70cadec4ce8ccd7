#pragma once

#include "kit/widgets/forms/TextInputField.h"

class SoundManager;

// A text field of the teams' screens. It plays a sound when the player selects it. The OnSetup of the classes below
// also installs a validator. The team form does without (see TeamValidators.h), and calls SetupText.
class TeamTextInput : public TextInputField
{
public:
    void OnCreate() override;

protected:
    void SetupValidated(std::shared_ptr<IInputValidator<std::string>> validator, const std::string& text);

private:
    Service<SoundManager> _sounds;
};

// For founding and for finding a team.
class TeamNameTextInput : public TeamTextInput
{
public:
    static TeamNameTextInput& Build(Node& parent, const Place& place, std::string name);
    void OnSetup(const std::string& name);
};

class TeamDescriptionTextInput : public TeamTextInput
{
public:
    void OnSetup(const std::string& text);
};

// A short text of 4 to 16 letters.
class ChatMessageInputField : public TeamTextInput
{
public:
    void OnSetup(const std::string& name);
};
