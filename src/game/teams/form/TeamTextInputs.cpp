#include "game/teams/form/TeamTextInputs.h"

#include "cloud/teams/TeamRecords.h"
#include "engine/controls/InputField.h"
#include "game/profile/TextValidator.h"
#include "game/teams/form/TeamValidators.h"
#include "kit/sound/SoundManager.h"

void TeamTextInput::OnCreate()
{
    Input().OnFocusChanged.Add(
        this,
        [](TeamTextInput& self, bool hasFocus)
        {
            if (hasFocus)
                self._sounds->PlaySound(AudioName::TeamsTextFieldSelect);
        });
}

void TeamTextInput::SetupValidated(std::shared_ptr<IInputValidator<std::string>> validator, const std::string& text)
{
    SetValidator(std::move(validator));
    SetupText(text);
}

TeamNameTextInput& TeamNameTextInput::Build(Node& parent, const Place& place, std::string name)
{
    auto& field = AddTextInput<TeamNameTextInput>(parent, place, "Teams.Form.Name.Hint");
    field.GetNode().SetName(std::move(name));
    field.Input().SetLimit(20);
    field.Input().SetFilter([](char32_t letter) { return letter == U' ' || TextValidator::IsNameLetter(letter); });
    return field;
}

void TeamNameTextInput::OnSetup(const std::string& name)
{
    SetupValidated(std::make_shared<ChatMessageValidator>(), name);
}

void TeamDescriptionTextInput::OnSetup(const std::string& text)
{
    SetupValidated(std::make_shared<TeamDescriptionValidator>(0, MaxTeamDescriptionLength), text);
}

void ChatMessageInputField::OnSetup(const std::string& name)
{
    SetupValidated(std::make_shared<TeamNameValidator>(4, 16), name);
}
