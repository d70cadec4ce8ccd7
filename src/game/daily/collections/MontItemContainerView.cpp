#include "game/daily/collections/MontItemContainerView.h"

#include "engine/layout/LineGroup.h"
#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/CollectionItemsConfigs.h"
#include "kit/look/TextStyles.h"
#include "kit/widgets/Shapes.h"

MontItemContainerView& MontItemContainerView::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("MonthItems", place);
    auto& view = node.Add<MontItemContainerView>();
    AddLabel(node, Place::TopRow(56), Style::CardTitle, "Collections.MonthCollections.CollectedElements");
    Node& row = node.AddNode("Items", Place::Fill(0, 56));
    row.Add<HorizontalGroup>(LineSettings{.Spacing = 24});
    for (int i = 0; i < DailyLevelConstants::StarTargetsCount; ++i)
        view._items.emplace_back(AddImage(row, Place::Center({96, 96}), ""));
    return view;
}

void MontItemContainerView::SetupView(const std::vector<std::string>& itemIds)
{
    for (size_t i = 0; i < _items.size(); ++i)
    {
        _items[i]->GetNode().SetActive(i < itemIds.size());
        if (i < itemIds.size())
            _items[i]->SetPicture(CollectionItemsSpritesConfig().GetSprite(itemIds[i]));
    }
}
