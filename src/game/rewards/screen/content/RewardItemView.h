#pragma once

#include "kit/effects/flying/CoinView.h"
#include "kit/goods/ContainerItemType.h"

class Chip;
class Image;

// Something from a chest, in a bubble with its amount. A bonus is grey and locked until it is the player's.
class RewardItemView : public CoinView
{
public:
    static constexpr Vec2 Size{175, 175};

    static RewardItemView& Build(Node& parent);

    void Setup(ContainerItemType kind, int count, bool isGrayscale);
    void SetLocked(bool isLocked);
    void SetGrayscale(bool isGrayscale);

    ContainerItemType Kind() const { return _kind; }
    int Count() const { return _count; }
    // Whether it flies to its counter when the chest is collected.
    bool IsReadyToShip = false;

    // If the item is grey, it grows and gets its colours.
    Sequence AnimateOpen();
    Tween AnimateHide(float seconds) { return Tween::Fade(this, 0, seconds); }

private:
    Ref<Image> _icon;
    Ref<Node> _lock;
    Ref<Chip> _countChip;
    ContainerItemType _kind = ContainerItemType::Coins;
    int _count = 0;
    bool _isGrayscaled = false;
};

// Two rows of up to three goods, in the middle of their place.
class RewardRows : public Component
{
public:
    static constexpr size_t MaxCount = 6;

    static RewardRows& Build(Node& parent, const Place& place);

    // Returns a place for each of the goods, in reading order. Up to three share one row; five are split into two above
    // and three below.
    std::vector<Ref<Node>> LayOutSockets(size_t count);

private:
    // The upper row first; sockets that are not needed stay, hidden.
    std::vector<Ref<Node>> _rows;
};
