#include "game/tournament/leaderboard/LeaderboardRosterView.h"

#include "engine/layout/Overlap.h"
#include "engine/nodes/Scene.h"
#include "game/profile/AvatarView.h"
#include "game/profile/dialog/PlayerProfileDialogController.h"
#include "game/tournament/rows/PinnedRow.h"
#include "game/tournament/rows/RankList.h"
#include "game/tournament/rows/RankRow.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

LeaderboardRosterElementView& LeaderboardRosterElementView::Build(Node& parent)
{
    Node& node = RankRow::Build(parent, 96).GetNode();
    auto& view = node.Add<LeaderboardRosterElementView>();
    node.Add<Button>().OnClick.Add(&view, &LeaderboardRosterElementView::OpenPlayerProfile);
    view._crownImage = AddImage(node, Place::Right({76, 76}, RankRow::ScoreWidth + 12, RankRow::Lift), "icons/crown");
    view._crownImage->GetNode().SetName("Crown");
    return view;
}

void LeaderboardRosterElementView::SetupView(int place, const RosterElement& playerData, bool isPlayer, bool isWorld)
{
    RankRow& row = *Find<RankRow>();
    row.SetPlaceText(place);
    row.SetOwn(isPlayer);
    row.SetScore(playerData.Score);
    row.SetName(ReadableName(playerData.Name, *_texts, *_translitService));
    row.Avatar().UpdateView({.Id = playerData.Avatar.Id});
    if (isPlayer)
        row.ShowOwnProfile();
    Find<Button>()->SetInteractable(isPlayer);
    // The best player of a region gets a silver crown.
    _crownImage->GetNode().SetActive(place == 1);
    _crownImage->SetGrey(!isWorld);
}

void LeaderboardRosterElementView::OpenPlayerProfile()
{
    _dialogs->ShowDialog<PlayerProfileDialogController>();
}

LeaderboardRosterView& LeaderboardRosterView::Build(Node& column)
{
    ScrollView& list = AddRankList(column, RankPageBarHeight);
    auto& view = list.GetNode().Add<LeaderboardRosterView>();
    list.OnScroll.Add(&view, &LeaderboardRosterView::UpdateVisibility);
    view._pinned = PinnedRow::Build(list, RankListMargin);
    view._playerRosterElement = LeaderboardRosterElementView::Build(view._pinned->GetNode());
    return view;
}

ScrollView& LeaderboardRosterView::List() const
{
    return *Find<ScrollView>();
}

void LeaderboardRosterView::FillRoster(
    const LeaderboardRosterDocument& document, const std::string& userId, int playerScore, bool isWorld)
{
    ClearRoster();
    const RosterElement player{.Score = playerScore};
    int playerPlace = document.CalculatePlayerPlace(playerScore);
    for (const auto& [id, entry] : document.RankWith(userId, player))
    {
        LeaderboardRosterElementView& row = GetRow(_count++);
        row.SetupView(_count, entry, id == userId, isWorld);
        if (id != userId)
            continue;
        playerPlace = _count;
        _pinned->PlayerRow = row.GetNode().Parent();
    }
    _playerRosterElement->SetupView(playerPlace, player, true, isWorld);
    SetRankListLength(List(), _count, true);
    List().SetVerticalPosition(1);
    UpdateVisibility();
}

LeaderboardRosterElementView& LeaderboardRosterView::GetRow(int index)
{
    if (size_t(index) == _elementsCache.size())
    {
        Node& holder = List().Content().AddNode("Row" + std::to_string(index + 1), RankRowPlace(index));
        _elementsCache.push_back(GetNode().GetScene().Create<LeaderboardRosterElementView>(holder));
    }
    Node& holder = *_elementsCache[size_t(index)]->GetNode().Parent();
    holder.SetScale(1);
    holder.SetOpacity(1);
    return *_elementsCache[size_t(index)];
}

void LeaderboardRosterView::ClearRoster()
{
    _count = 0;
    _pinned->CanAnimate = false;
    _pinned->PlayerRow = nullptr;
    _pinned->PlayerInfoHide();
    List().StopMovement();
    UpdateVisibility();
}

void LeaderboardRosterView::UpdateVisibility()
{
    for (int index = 0; const auto& row : _elementsCache)
    {
        const Node& holder = *row->GetNode().Parent();
        // A row that is still growing counts as visible, because it may have no area yet.
        const bool isInView = holder.Scale().X < 1 || WorldSpaceOverlaps(holder, GetNode());
        row->GetNode().SetActive(index++ < _count && isInView);
    }
}

Sequence LeaderboardRosterView::AnimateRosterShow()
{
    constexpr float showDelay = 0.04f;
    constexpr float showDuration = 0.2f;
    _pinned->CanAnimate = true;
    _pinned->OnScroll();
    Sequence sequence;
    for (float time = 0; const auto& row : _elementsCache)
    {
        if (!row->GetNode().IsActive())
            continue;
        Node& holder = *row->GetNode().Parent();
        holder.SetScale(0);
        holder.SetOpacity(0);
        sequence
            .InsertCallback(
                time, _sounds.Get(),
                [](SoundManager& sounds) { sounds.PlaySound(AudioName::LeaderboardRosterElementAnimate); })
            .Insert(time, Tween::Fade(holder, 1, showDuration))
            .Insert(time, Tween::Scale(holder, 1, showDuration));
        time += showDelay;
    }
    return sequence;
}

Sequence LeaderboardRosterView::AnimateRosterHide()
{
    constexpr float hideDelay = 0.02f;
    constexpr float hideDuration = 0.15f;
    _pinned->CanAnimate = false;
    _pinned->AnimatePlayerInfoHide();
    List().StopMovement();
    Sequence sequence;
    for (float time = 0; const auto& row : _elementsCache)
    {
        if (!row->GetNode().IsActive())
            continue;
        Node& holder = *row->GetNode().Parent();
        sequence.Insert(time, Tween::Fade(holder, 0, hideDuration)).Insert(time, Tween::Scale(holder, 0, hideDuration));
        time += hideDelay;
    }
    return sequence;
}
