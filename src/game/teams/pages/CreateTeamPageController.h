#pragma once

#include "base/tasks/Task.h"
#include "game/teams/TeamDialogPageControllerBase.h"

class Chip;
class HideableCoinsCountView;
class SoundManager;
class TeamEditComponent;

// What founding costs, if anything.
class TeamDialogPageCreateView : public TeamDialogPageViewBase
{
public:
    explicit TeamDialogPageCreateView(Chip& cost);
    void UpdateView() override;
    int Price() const { return _price; }

private:
    Ref<Chip> _cost;
    int _price = 0;
};

// The coin counter comes in and counts the price down.
class TeamsCreatePageAnimator : public Component
{
public:
    explicit TeamsCreatePageAnimator(HideableCoinsCountView& coins);

    void AnimateCoinsChange(int delta);

private:
    Ref<HideableCoinsCountView> _coinsView;
    Service<SoundManager> _sounds;
};

// The player founds a team of his own.
class CreateTeamPageController : public TeamDialogPageControllerBase
{
public:
    static CreateTeamPageController& Build(Node& parent, HideableCoinsCountView& coins);

    void SetupPage() override;
    void ResetPage() override;

private:
    Task<> OnCreateClick();

    Ref<TeamEditComponent> _form;
    Ref<TeamsCreatePageAnimator> _animator;
    bool _isCreating = false;
};
