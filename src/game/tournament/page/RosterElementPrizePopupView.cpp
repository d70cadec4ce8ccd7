#include "game/tournament/page/RosterElementPrizePopupView.h"

#include "engine/journeys/checks/TextCover.h"
#include "engine/nodes/Scene.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/PanePrizeItemView.h"

RosterElementPrizePopupView& RosterElementPrizePopupView::Build(Node& parent)
{
    Node& node = AddCard(parent, Place::Center({}), CardKind::Gold).GetNode();
    node.SetName("PrizePopup");
    node.Add<TextCover>();
    node.SetPivot({1, 0.5f});
    node.SetActive(false);
    return node.Add<RosterElementPrizePopupView>();
}

void RosterElementPrizePopupView::Setup(const TournamentPrize& prize, const Node& picture)
{
    constexpr Vec2 item = PanePrizeItemView::Size;
    constexpr float margin = 24;
    Node& node = GetNode();
    while (_prizeItems.size() < prize.Count())
        _prizeItems.push_back(node.GetScene().Create<PanePrizeItemView>(node));
    for (const auto& view : _prizeItems)
        view->GetNode().SetActive(false);

    size_t index = 0;
    for (const auto& [kind, count] : prize)
    {
        PanePrizeItemView& view = *_prizeItems[index];
        view.GetNode().SetPlace(Place::Left(item, margin + float(index++) * item.X, 4));
        view.GetNode().SetActive(true);
        view.Setup(kind, count);
    }
    node.SetSize({float(index) * item.X + 2 * margin, item.Y + 2 * margin});
    node.SetWorldPosition(picture.WorldCenter() - Vec2{52, 0});
    node.SetActive(true);
}
