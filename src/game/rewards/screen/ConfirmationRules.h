#pragma once

class IRewardProxy;
class RewardPlayerSettings;
struct RewardChestMechanicConfig;

// Whether a player who collects a chest without its bonus is offered that once more. A pause that followed a purchase
// at the lower price ends with such an offer.
bool DecideOnConfirmation(
    const IRewardProxy& chest, const RewardChestMechanicConfig& config, RewardPlayerSettings& settings);
