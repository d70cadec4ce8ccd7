#include "game/profile/dialog/ProfileNameTextInput.h"

#include "game/profile/ProfilePlayerSettings.h"
#include "game/profile/TextValidator.h"

ValidationResult ProfileNameValidator::Validate(const std::string& input) const
{
    std::vector<TextValidationError> errors;
    return _textValidator.ValidatePlayerName(input, errors) ? ValidationResult::Valid()
                                                            : ValidationResult::Invalid(errors.front().Message);
}

ProfileNameTextInput& ProfileNameTextInput::Build(Node& parent, const Place& place)
{
    auto& field = AddTextInput<ProfileNameTextInput>(parent, place, "Player.Profile.Name.Hint");
    field.GetNode().SetName("NameField");
    field.AddPencil();
    // Above the limit for names, so that the player can be told that a name is too long.
    field.Input().SetLimit(24);
    return field;
}

void ProfileNameTextInput::OnSetup(const UserProfile& userProfile)
{
    SetValidator(std::make_shared<ProfileNameValidator>(*_textValidator));
    SetupText(_settings->IsProfileDialogShown ? userProfile.Name : "");
    _settings->IsProfileDialogShown = true;
}
