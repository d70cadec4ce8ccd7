#pragma once

#include "kit/effects/flying/CoinView.h"
#include "kit/effects/swarms/AudibleCollectEffect.h"

// Coins that fly to a counter.
class CollectCoinsEffect : public AudibleCollectEffect<CoinView>
{
public:
    static CollectCoinsEffect& Build(Node& parent) { return BuildAs<CollectCoinsEffect>(parent); }
};

// Coins for a completed level.
class CollectCoinsFinalScreenEffect : public AudibleCollectEffect<CoinView>
{
public:
    static CollectCoinsFinalScreenEffect& Build(Node& parent) { return BuildAs<CollectCoinsFinalScreenEffect>(parent); }
};

// Stars that fly to the calendar.
class CollectRuvuvovodStarEffect : public AudibleCollectEffect<RuvuvovodStarView>
{
public:
    static CollectRuvuvovodStarEffect& Build(Node& parent) { return BuildAs<CollectRuvuvovodStarEffect>(parent); }
};

// Finds that fly to their collection.
class CollectCollectionItemEffect : public AudibleCollectEffect<CollectionItemView>
{
public:
    static CollectCollectionItemEffect& Build(Node& parent) { return BuildAs<CollectCollectionItemEffect>(parent); }
    // Sets the picture of all finds that fly from now on.
    void SetPicture(std::string picture) { _picture = std::move(picture); }

protected:
    void InitCollectObject(CollectionItemView& item) override { item.SetPicture(_picture); }

private:
    std::string _picture;
};

// Energy that flies to its bar, without a sound.
class CollectCollectableEnergyEffect : public BaseCollectEffect<EnergyCollectableView>
{
public:
    static CollectCollectableEnergyEffect& Build(Node& parent)
    {
        return BuildAs<CollectCollectableEnergyEffect>(parent);
    }
};
