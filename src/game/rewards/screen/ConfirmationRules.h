#pragma once

class IRewardProxy;
class RewardPlayerSettings;
struct RewardChestMechanicConfig;

// Whether a player who collects a chest without its bonus is offered the bonus once more. After a purchase at the lower
// price, such offers pause for some chests.
bool ShouldOfferBonusAgain(
    const IRewardProxy& chest, const RewardChestMechanicConfig& config, RewardPlayerSettings& settings);
