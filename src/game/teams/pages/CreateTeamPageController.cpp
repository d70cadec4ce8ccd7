#include "game/teams/pages/CreateTeamPageController.h"

#include "base/text/LetterKinds.h"
#include "engine/frame/Wait.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/form/TeamEditComponent.h"
#include "game/teams/TeamNotices.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/Chips.h"

TeamDialogPageCreateView::TeamDialogPageCreateView(Chip& cost) : _cost(cost) {}

void TeamDialogPageCreateView::UpdateView()
{
    _price = _teams->Config().CreatingTeamPrice;
    _cost->GetNode().SetActive(_price > 0);
    _cost->SetText(std::to_string(_price));
}

TeamsCreatePageAnimator::TeamsCreatePageAnimator(HideableCoinsCountView& coins) : _coinsView(coins) {}

void TeamsCreatePageAnimator::AnimateCoinsChange(int delta)
{
    const Callback<> onStart(
        this, [](TeamsCreatePageAnimator& self) { self._sounds->PlaySound(AudioName::TeamsCoinsSpend); });
    Sequence sequence;
    sequence.Append(_coinsView->Show(3))
        .Append(_coinsView->PlayCounterAnimation(-delta, 0.5f, onStart))
        .AppendCallback(this, [](TeamsCreatePageAnimator& self) { self._coinsView->Hide(true); });
}

CreateTeamPageController& CreateTeamPageController::Build(Node& parent, HideableCoinsCountView& coins)
{
    auto& page = AddPage<CreateTeamPageController>(parent, "CreatePage");
    Node& node = page.GetNode();
    constexpr float cardHeight = TeamEditComponent::Size.Y + 104;
    Node& card = AddCard(node, Place::Top({TeamRowWidth, cardHeight}, TeamPageTop + 16)).GetNode();
    page._form = TeamEditComponent::Build(card, 48);

    Button& create = AddButton(
        node, Place::Top({600, 152}, TeamPageTop + cardHeight + 72), Coral, "Teams.Create.Button",
        {.Name = "CreateButton"});
    create.OnClick.Add(&page, &CreateTeamPageController::OnCreateClick);
    Chip& cost = AddChip(create.GetNode(), Place::Center({}, {0, -84}), ChipKind::White, "", "icons/coin");
    cost.GetNode().SetName("Cost");
    page._view = node.Add<TeamDialogPageCreateView>(cost);
    page._animator = node.Add<TeamsCreatePageAnimator>(coins);
    return page;
}

void CreateTeamPageController::SetupPage()
{
    TeamDialogPageControllerBase::SetupPage();
    if (_teams->HasTeam())
        _form->Setup(_teams->Name(), *_teams->Team().TeamInfo, true);
    else
        _form->Setup("", {}, false);
}

void CreateTeamPageController::ResetPage()
{
    TeamDialogPageControllerBase::ResetPage();
    _form->OnReset();
}

Task<> CreateTeamPageController::OnCreateClick()
{
    // If this tap has ended an edit, its result arrives only at the end of the frame.
    co_await Wait::EndOfFrame();
    if (_isCreating)
        co_return;
    if (TrimWhiteSpace(_form->Name).empty())
        co_return _notices->Toast("Teams.Error.EmptyName");
    const int cost = GetNode().Find<TeamDialogPageCreateView>()->Price();
    _isCreating = true;
    const bool isFounded = co_await _teams->Create(_form->Name, _form->Info, cost);
    _isCreating = false;
    if (isFounded)
        _animator->AnimateCoinsChange(cost);
    else
        _notices->ShowFailure(_teams->LastFailure());
}
