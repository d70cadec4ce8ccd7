#include "game/rewards/calendar/CalendarTile.h"

#include "engine/layout/LineGroup.h"
#include "game/rewards/calendar/CalendarLooks.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float AmountHeight = 48;

// Goods that are no longer in use have no picture.
std::string PictureOnDay(ContainerItemType kind, int amount)
{
    if (kind == ContainerItemType::Coins)
        return amount < 15 ? "items/coins-1" : amount < 50 ? "items/coins-2" : "items/coins-4";
    return InventoryItemsSpriteConfig::GetSpriteOrNone(kind);
}

Callback<> SoundOf(SoundManager* sounds, AudioName name)
{
    return {sounds, [name](SoundManager& manager) { manager.PlaySound(name); }};
}
}

ElementItemView& ElementItemView::Build(Node& parent, float size)
{
    Node& node = parent.AddNode("Item", Place::Center({size, size + AmountHeight}));
    auto& item = node.Add<ElementItemView>();
    item._picture = AddImage(node, Place::Top({size, size}), "");
    item._amount = AddLabel(node, Place::BottomRow(AmountHeight, 0, -8, -8), Style::SmallButton);
    return item;
}

void ElementItemView::Setup(ContainerItemType kind, int amount)
{
    _kind = kind;
    _picture->SetPicture(PictureOnDay(kind, amount));
    SetAmount(amount);
}

void ElementItemView::SetAmount(int amount)
{
    _amount->SetText((_kind == ContainerItemType::Coins ? "" : "×") + std::to_string(amount));
}

void ElementItemView::SetAmountVisible(bool isVisible)
{
    _amount->GetNode().SetActive(isVisible);
    _picture->GetNode().SetPosition({0, isVisible ? 0 : -AmountHeight / 3});
    _picture->GetNode().SetScale(isVisible ? 1 : 1.15f);
}

void ElementItemView::SetGrey(bool isGrey)
{
    _picture->SetGrey(isGrey);
}

void ElementItemView::ChangeTextColor(Color color)
{
    _amount->SetColor(color);
}

Sequence ElementItemView::PlayBonusAnimation(int amount)
{
    using namespace CalendarRewardAnimationConfig;
    Sequence growing;
    return growing.Append(Tween::Scale(_amount, RewardBonusTextEndScale, RewardBonusStepDuration))
        .AppendCallback(this, [amount](ElementItemView& self) { self.SetAmount(amount); })
        .Append(Tween::Scale(_amount, RewardBonusTextStartScale, RewardBonusStepDuration));
}

ElementItemsRow& ElementItemsRow::Build(Node& parent, const Place& place, int places, float itemSize)
{
    Node& row = parent.AddNode("Items", place);
    row.Add<HorizontalGroup>(LineSettings{.Spacing = places > 2 ? 24.f : 4.f});
    for (int i = 0; i < places; ++i)
        ElementItemView::Build(row, itemSize);
    return row.Add<ElementItemsRow>();
}

void ElementItemsRow::Setup(const GoodsMap& goods)
{
    auto entry = goods.begin();
    for (const auto& item : GetNode().Children())
    {
        item->SetActive(entry != goods.end());
        if (entry == goods.end())
            continue;
        item->Find<ElementItemView>()->Setup(entry->first, entry->second);
        ++entry;
    }
}

std::vector<ElementItemView*> ElementItemsRow::Shown() const
{
    std::vector<ElementItemView*> items = GetNode().FindAllInSubtree<ElementItemView>();
    std::erase_if(items, [](const ElementItemView* item) { return !item->GetNode().IsActive(); });
    return items;
}

CalendarTile& CalendarTile::Build(Node& week, int day)
{
    Node& node = AddImage(week, PlaceOfCalendarDay(day), "panels/plain").GetNode();
    node.SetName("Day" + std::to_string(day));
    auto& tile = node.Add<CalendarTile>();
    tile._day = day;
    tile._frame = AddImage(node, Place::Fill(-4, -4, -4, -4), "panels/frame").GetNode();

    if (day == CalendarRewardConfig::RewardLastDayNumber)
    {
        tile._title = AddLabel(node, Place::Box(16, 78, 240, 56), Style::Button);
        tile._items = ElementItemsRow::Build(node, Place::Fill(256, 12, 16, 12), 4, 128);
        tile._wrapping = node.AddNode("Wrapping", Place::Fill(256, 0, 16, 0));
        AddImage(*tile._wrapping, Place::Center({420, 212}), "glyphs/glow");
        AddImage(*tile._wrapping, Place::Center({176, 176}), "items/chest-violet");
        for (const float side : {-1.f, 1.f})
        {
            AddImage(*tile._wrapping, Place::Center({56, 56}, {side * 148, 36}), "icons/star")
                .GetNode()
                .SetRotation(-side * 14);
            AddImage(*tile._wrapping, Place::Center({36, 36}, {side * 204, -32}), "icons/star")
                .GetNode()
                .SetRotation(-side * 8);
        }
        tile._done = AddImage(node, Place::Box(776, 132, 56, 56), "map/node-done").GetNode();
    }
    else
    {
        tile._title = AddLabel(node, Place::TopRow(48, 16, 12, 12), Style::CardTitle);
        tile._items = ElementItemsRow::Build(node, Place::Fill(0, 68, 0, 20), 2, 128);
        tile._wrapping = AddImage(node, Place::Top({144, 144}, 88), "items/gift-box").GetNode();
        tile._done = AddImage(node, Place::Box(174, 134, 56, 56), "map/node-done").GetNode();
    }
    return tile;
}

void CalendarTile::SetLook(Color background, Color text, bool hasFrame)
{
    Find<Image>()->SetColor(background);
    _frame->SetActive(hasFrame);
    _title->SetColor(text);
    for (ElementItemView* item : _items->Shown())
        item->ChangeTextColor(text);
}

void CalendarTile::SetTitle(Phrase title)
{
    SetText(*_title, std::move(title));
}

void CalendarTile::SetDone(bool isDone)
{
    _done->SetActive(isDone);
    _items->GetNode().SetOpacity(isDone ? 0.6f : 1);
}

void CalendarTile::SetWrapped(bool isWrapped)
{
    _wrapping->SetActive(isWrapped);
    _items->GetNode().SetActive(!isWrapped);
}

Sequence CalendarTile::GetCollectAnimation()
{
    using namespace CalendarRewardAnimationConfig;
    _done->SetScale(0);
    Sequence ticking;
    return ticking.AppendCallback(SoundOf(_sounds.Get(), AudioName::CalendarDayComplete))
        .Append(Tween::Scale(_done, 1, CollectIconScaleDuration).SetEase(CollectIconScaleEaseMode));
}

Sequence CalendarTile::GetUnlockAnimation(Callback<> onViewSwitch)
{
    using namespace CalendarRewardAnimationConfig;
    Sequence swelling;
    return swelling.AppendCallback(SoundOf(_sounds.Get(), AudioName::CalendarNextDayUnlock))
        .Append(Tween::Scale(this, ElementUnlockTargetScale, UnlockAnimationInDuration))
        .AppendCallback(std::move(onViewSwitch))
        .Append(Tween::Scale(this, 1, UnlockAnimationOutDuration));
}
