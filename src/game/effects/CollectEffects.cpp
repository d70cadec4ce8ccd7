#include "game/effects/CollectEffects.h"

CollectCoinsEffect& CollectCoinsEffect::Build(Node& parent)
{
    return parent.AddNode("CollectCoinsEffect", Place::Center({})).Add<CollectCoinsEffect>();
}

CollectCoinsFinalScreenEffect& CollectCoinsFinalScreenEffect::Build(Node& parent)
{
    return parent.AddNode("CollectCoinsFinalScreenEffect", Place::Center({})).Add<CollectCoinsFinalScreenEffect>();
}

CollectRuvuvovodStarEffect& CollectRuvuvovodStarEffect::Build(Node& parent)
{
    return parent.AddNode("CollectRuvuvovodStarEffect", Place::Center({})).Add<CollectRuvuvovodStarEffect>();
}

CollectCollectionItemEffect& CollectCollectionItemEffect::Build(Node& parent)
{
    return parent.AddNode("CollectCollectionItemEffect", Place::Center({})).Add<CollectCollectionItemEffect>();
}

CollectCollectableEnergyEffect& CollectCollectableEnergyEffect::Build(Node& parent)
{
    return parent.AddNode("CollectCollectableEnergyEffect", Place::Center({})).Add<CollectCollectableEnergyEffect>();
}
