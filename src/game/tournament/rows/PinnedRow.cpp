#include "game/tournament/rows/PinnedRow.h"

#include "engine/controls/ScrollView.h"
#include "engine/journeys/checks/TextCover.h"
#include "engine/layout/Overlap.h"
#include "game/tournament/rows/RankRow.h"

#include <limits>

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

// The rows behind this one would show at its corners and below it.
void PinnedRow::OnUpdate(float)
{
    ShowRowsAbove(GetNode().WorldCenter().Y);
}

void PinnedRow::Disappear()
{
    GetNode().SetActive(false);
    ShowRowsAbove(std::numeric_limits<float>::lowest());
}

void PinnedRow::ShowRowsAbove(float worldY)
{
    for (const auto& row : _list->Content().Children())
        row->SetActive(row->WorldCenter().Y > worldY);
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
    Disappear();
}

Tween PinnedRow::Slide(bool isVisible)
{
    if (std::exchange(_isPlayerInfoPaneVisible, isVisible) == isVisible)
        return {};
    _sliding.Kill();
    GetNode().SetActive(true);
    _sliding = Tween::MoveY(this, isVisible ? PinnedShownY : PinnedHiddenY, PinnedSlideSeconds);
    return isVisible ? _sliding : _sliding.OnComplete(this, &PinnedRow::Disappear);
}
