#pragma once

#include "game/profile/dialog/IProfileViewElement.h"
#include "kit/widgets/forms/TextInputField.h"

class ProfilePlayerSettings;
class TextValidator;

// Reports the first rule that a name breaks.
class ProfileNameValidator : public IInputValidator<std::string>
{
public:
    explicit ProfileNameValidator(const TextValidator& validator) : _textValidator(validator) {}

    ValidationResult Validate(const std::string& input) const override;

private:
    const TextValidator& _textValidator;
};

// The field for the player's name. Empty the first time, so that the player enters a name instead of keeping the
// generated one.
class ProfileNameTextInput : public TextInputField, public IProfileViewElement
{
public:
    static ProfileNameTextInput& Build(Node& parent, const Place& place);

    void OnSetup(const UserProfile& userProfile) override;
    void OnReset() override { TextInputField::OnReset(); }

private:
    Service<const TextValidator> _textValidator;
    Service<ProfilePlayerSettings> _settings;
};
