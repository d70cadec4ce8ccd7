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
    // The amount swells and becomes another one.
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
    // At its place in the week; its node is called "Day1" to "Day7".
    static CalendarTile& Build(Node& week, int day);

    int Day() const { return _day; }
    ElementItemsRow& Items() const { return *_items; }

    // The day that can be taken has a frame.
    void SetLook(Color ground, Color text, bool hasFrame);
    void SetTitle(Phrase title);
    void SetDone(bool isDone);
    // What a later day brings is still a secret: a parcel stands in its place, on the last day a chest.
    void SetWrapped(bool isWrapped);

    // The tick grows.
    Sequence GetCollectAnimation();
    // The tile swells; the call comes when it is largest.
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
