#include "game/teams/form/TeamEditComponent.h"

#include "game/teams/crest/TeamCrestEditDialogController.h"
#include "game/teams/crest/TeamCrestImageComponent.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/form/NumberInputField.h"
#include "game/teams/form/SelectOptionInputField.h"
#include "game/teams/form/TeamTextInputs.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/ControlSound.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/Shapes.h"

TeamEditComponent& TeamEditComponent::Build(Node& parent, float top)
{
    Node& node = parent.AddNode("Form", Place::Top(Size, top));
    auto& form = node.Add<TeamEditComponent>();
    const auto addHeading = [&](const Place& place, const char* text)
    { AddLabel(node, place, Style::HeaderLine, text, Colors::InkSoft, AlignX::Left); };

    Node& crest = node.AddNode("CrestButton", Place::TopLeft({200, 200}));
    crest.Add<Button>().OnClick.Add(&form, &TeamEditComponent::OpenCrestEditor);
    crest.Add<ButtonAudioController>(AudioName::ButtonCommon);
    form._crestImage = TeamCrestImageComponent::Build(crest, Place::Center({200, 200}));
    Node& pencil = AddImage(crest, Place::BottomRight({76, 76}, -12, -4), "panels/round-button").GetNode();
    AddImage(pencil, Place::Center({40, 40}, {0, 3}), "glyphs/pencil", Colors::Ink);

    addHeading(Place::TopRow(48, 16, 248), "Teams.Form.Name");
    form._nameInput = TeamNameTextInput::Build(node, Place::TopRow(112, 72, 240), "TeamNameField");
    form._nameText = AddLabel(node, Place::TopRow(88, 68, 248), Style::SaleTitle, "", Colors::Ink, AlignX::Left);

    addHeading(Place::TopRow(48, 228, 8), "Teams.Form.Description");
    form._descriptionInput =
        AddTextInput<TeamDescriptionTextInput>(node, Place::TopRow(216, 284), "Teams.Form.Description.Hint");
    form._descriptionInput->GetNode().SetName("DescriptionField");
    form._descriptionInput->Input().SetLimit(MaxTeamDescriptionLength);
    form._nameInput->Input().SetNext(form._descriptionInput->Input());

    AddLabel(
        node, Place::TopLeft({336, 104}, 8, 532), Style::RowLabel, "Teams.Info.MinLevel", Colors::Ink, AlignX::Left);
    form._minLevelInput =
        NumberInputField::Build<TeamMinLevelNumberInput>(node, Place::TopRight({480, 104}, 0, 532), 10);
    form._minLevelInput->GetNode().SetName("MinLevel");
    AddLabel(node, Place::TopLeft({336, 104}, 8, 668), Style::RowLabel, "Teams.Info.Type", Colors::Ink, AlignX::Left);
    form._joinTypeInput = SelectOptionInputField::Build(node, Place::TopRight({480, 104}, 0, 668));
    form._joinTypeInput->GetNode().SetName("JoinType");
    form._joinTypeInput->OnValueChanged.Add(
        &form, [](TeamEditComponent& self, int type) { self.Info.JoinType = type; });
    return form;
}

void TeamEditComponent::Setup(const std::string& name, const TeamInfo& teamInfo, bool isEdit)
{
    Name = name;
    Info = teamInfo;
    _nameInput->GetNode().SetActive(!isEdit);
    _nameText->GetNode().SetActive(isEdit);
    SetUntrustedName(*_nameText, name);
    _crestImage->Setup(Info.Crest);

    // Cleared first, because SetupText ignores an empty text and would leave that of the last form.
    _nameInput->Input().SetText("");
    _nameInput->SetupText(name);
    _descriptionInput->Input().SetText("");
    _descriptionInput->SetupText(CleanUntrustedName(Info.Description));
    _minLevelInput->Setup(Info.MinLevel, 0, _teams->Config().MaxTeamLevel);
    _joinTypeInput->Setup(Info.JoinType, {{0, Phrase::Key(JoinTypeKey(0))}, {1, Phrase::Key(JoinTypeKey(1))}});
    Info.JoinType = _joinTypeInput->CurrentOption();

    _nameInput->OnValueChanged.Add(this, [](TeamEditComponent& self, const std::string& text) { self.Name = text; });
    _descriptionInput->OnValueChanged.Add(
        this, [](TeamEditComponent& self, const std::string& text) { self.Info.Description = text; });
    _minLevelInput->OnValueChanged.Add(this, [](TeamEditComponent& self, int level) { self.Info.MinLevel = level; });
}

void TeamEditComponent::OnReset()
{
    _nameInput->OnReset();
    _descriptionInput->OnReset();
    _minLevelInput->OnReset();
}

void TeamEditComponent::OpenCrestEditor()
{
    Ref<TeamCrestEditDialogController> editor = _dialogs->ShowDialog<TeamCrestEditDialogController>();
    editor->Setup(Info.Crest);
    // The form may close meanwhile, for example when the player is removed from the team.
    editor->StayWhile([form = Ref(*this)] { return form->GetNode().IsActiveInTree(); });
    editor->OnClosed.Add(this, [editor](TeamEditComponent& self) { self.SetCrestInfo(editor->CrestInfo); });
}

void TeamEditComponent::SetCrestInfo(const TeamCrestInfo& crestInfo)
{
    Info.Crest = crestInfo;
    _crestImage->Setup(crestInfo);
}
