#pragma once

#include "base/tasks/Task.h"
#include "game/teams/TeamDialogPageControllerBase.h"

class Chip;
class HideableCoinsCountView;
class SoundManager;
class TeamEditComponent;

// Shows the price for founding a team, if there is one.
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

// Shows the coin counter while it goes down by the price.
class TeamsCreatePageAnimator : public Component
{
public:
    explicit TeamsCreatePageAnimator(HideableCoinsCountView& coins);

    void AnimateCoinsChange(int delta);

private:
    Ref<HideableCoinsCountView> _coinsView;
    Service<SoundManager> _sounds;
};

// The page on which the player founds a team.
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
