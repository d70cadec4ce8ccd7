#pragma once

#include "cloud/teams/TeamRecords.h"
#include "engine/nodes/Component.h"

class DialogsManager;
class FirestoreTeamsController;
class Label;
class SelectOptionInputField;
class TeamCrestImageComponent;
class TeamDescriptionTextInput;
class TeamMinLevelNumberInput;
class TeamNameTextInput;

// The form in which a team is founded or changed. It edits a copy.
class TeamEditComponent : public Component
{
public:
    static constexpr Vec2 Size{840, 776};
    static TeamEditComponent& Build(Node& parent, float top);

    std::string Name;
    TeamInfo Info;

    // A team that exists keeps its name.
    void Setup(const std::string& name, const TeamInfo& teamInfo, bool isEdit);
    void OnReset();
    void SetCrestInfo(const TeamCrestInfo& crestInfo);

private:
    void OpenCrestEditor();

    Service<DialogsManager> _dialogs;
    Service<FirestoreTeamsController> _teams;
    Ref<TeamCrestImageComponent> _crestImage;
    Ref<TeamNameTextInput> _nameInput;
    Ref<Label> _nameText;
    Ref<TeamDescriptionTextInput> _descriptionInput;
    Ref<TeamMinLevelNumberInput> _minLevelInput;
    Ref<SelectOptionInputField> _joinTypeInput;
};
