#pragma once

#include "cloud/teams/TeamRecords.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class OptionSelectComponent;
class TeamCrestImageComponent;
class UIElementsPool;

// The player puts a crest together from six rows of options, or leaves it to chance.
class TeamCrestEditDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static TeamCrestEditDialogController& Build(Node& parent);

    // The crest with which the dialog was opened, until the player accepts a new one.
    TeamCrestInfo CrestInfo;

    // Call this right after opening the dialog.
    void Setup(const TeamCrestInfo& crest);
    void OnSetup() override;
    void OnLateUpdate() override;

private:
    // In the order of the rows.
    enum Row
    {
        Shape,
        ShapeColor,
        Fill,
        FillColor,
        Icon,
        IconColor
    };

    void OnSelectionChanged(Row row, int id);
    void Randomize();
    void ApplyCrestInfo();

    static constexpr float RandomizeAnimationInterval = 0.35f;

    Service<AppAnalytics> _analytics;
    Service<InputController> _inputController;
    Service<UIElementsPool> _pool;
    Ref<TeamCrestImageComponent> _preview;
    std::vector<Ref<OptionSelectComponent>> _rows;
    TeamCrestInfo _edited;
    bool _isChanged = false;
};
