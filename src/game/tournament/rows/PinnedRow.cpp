#include "game/tournament/rows/PinnedRow.h"

#include "engine/controls/ScrollView.h"
#include "engine/journeys/checks/TextCover.h"
#include "engine/layout/Overlap.h"
#include "game/tournament/rows/RankRow.h"

namespace
{
constexpr float PinnedSlideSeconds = 0.25f;
constexpr float PinnedShownY = 8;
// Low enough to hide the shadow as well.
constexpr float PinnedHiddenY = -RankRow::Height - 24;
}

PinnedRow& PinnedRow::Build(ScrollView& list, float margin)
{
    Node& node = list.GetNode().AddNode("PinnedRow", Place::BottomRow(RankRow::Height, PinnedHiddenY, margin, margin));
    node.Add<TextCover>();
    auto& row = node.Add<PinnedRow>(list);
    list.OnScroll.Add(&row, &PinnedRow::OnScroll);
    node.SetActive(false);
    return row;
}

void PinnedRow::OnScroll()
{
    if (CanAnimate)
        Slide(!PlayerRow || !WorldSpaceOverlaps(*PlayerRow, _list->GetNode()));
}

void PinnedRow::PlayerInfoHide()
{
    _sliding.Kill();
    _isPlayerInfoPaneVisible = false;
    GetNode().SetPosition({GetNode().Position().X, PinnedHiddenY});
    GetNode().SetActive(false);
}

Tween PinnedRow::Slide(bool isVisible)
{
    if (std::exchange(_isPlayerInfoPaneVisible, isVisible) == isVisible)
        return {};
    _sliding.Kill();
    GetNode().SetActive(true);
    _sliding = Tween::MoveY(this, isVisible ? PinnedShownY : PinnedHiddenY, PinnedSlideSeconds);
    return isVisible ? _sliding : _sliding.OnComplete(this, [](PinnedRow& self) { self.GetNode().SetActive(false); });
}
