#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/goods/GoodsMap.h"
#include "kit/texts/Phrase.h"

class Label;
class SoundManager;

// Goods of one kind on a day: their picture above their amount.
class ElementItemView : public Component
{
public:
    static ElementItemView& Build(Node& parent, float size);

    void Setup(ContainerItemType kind, int amount);
    void SetAmountVisible(bool isVisible);
    void SetGrey(bool isGrey);
    void ChangeTextColor(Color color);
    // The amount grows and changes to the new one.
    Sequence PlayBonusAnimation(int amount);

private:
    void SetAmount(int amount);

    Ref<Image> _picture;
    Ref<Label> _amount;
    ContainerItemType _kind = ContainerItemType::Coins;
};

// Goods side by side, as many as there are places.
class ElementItemsRow : public Component
{
public:
    static ElementItemsRow& Build(Node& parent, const Place& place, int places, float itemSize);

    void Setup(const GoodsMap& goods);
    std::vector<ElementItemView*> Shown() const;
};

// What a day looks like in both calendars: a tile with a title, its goods and a tick.
class CalendarTile : public Component
{
public:
    // Puts the tile at its place in the week. Its node is named "Day1" to "Day7".
    static CalendarTile& Build(Node& week, int day);

    int Day() const { return _day; }
    ElementItemsRow& Items() const { return *_items; }

    // The frame marks the day whose gift can be collected.
    void SetLook(Color background, Color text, bool hasFrame);
    void SetTitle(Phrase title);
    void SetDone(bool isDone);
    // Hides the goods of a later day behind a parcel, or behind a chest on the last day.
    void SetWrapped(bool isWrapped);

    // The tick grows.
    Sequence GetCollectAnimation();
    // The tile grows and shrinks again; the callback follows when it is largest.
    Sequence GetUnlockAnimation(Callback<> onViewSwitch);

private:
    Service<SoundManager> _sounds;
    Ref<Node> _frame;
    Ref<Label> _title;
    Ref<ElementItemsRow> _items;
    Ref<Node> _wrapping;
    Ref<Node> _done;
    int _day = 0;
};
