#include "game/dive/map/DepthSecretsRewardController.h"

#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyViewBase.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/sound/SoundManager.h"

DepthSecretsRewardController::DepthSecretsRewardController(
    DepthSecretsEnergyBarView& energy, HideableCoinsCountView& coins, HideableInventoryButtonView& bag, Node& effects)
    : _energy(energy),
      _coins(coins),
      _bag(bag),
      _effects(effects)
{
}

Sequence DepthSecretsRewardController::CollectReward()
{
    constexpr float intervalBetweenAnimations = 0.5f;
    DepthSecretsDepthPointView* view =
        FindVisible(&DepthSecretsDepthPointView::Depth, _rewards->GetCurrentDepthPoint().Depth());
    DepthSecretsRewardModel reward = _rewards->CommitCurrentReward("depth_secrets_levels_screen");
    const auto isChest = [](const DepthSecretsRewardSlotModel& slot)
    { return slot.RewardType == DepthSecretsRewardType::Chest; };
    std::ranges::stable_sort(reward.RewardItems, {}, isChest);

    Sequence sequence;
    float time = 0;
    for (const DepthSecretsRewardSlotModel& slot : reward.RewardItems)
        if (DepthSecretsRewardBubbleView* bubble = view ? view->PopRewardView(slot.RewardType) : nullptr)
        {
            sequence.Insert(
                time, isChest(slot) ? bubble->GetBubbleAnimation()
                                    : bubble->DoAnimationWithBubbleAnimation(
                                          CreateAnimation(slot, bubble->GetNode().WorldCenter())));
            time += intervalBetweenAnimations;
        }
    // Goods without a bubble are counted all the same.
    return sequence.OnKill(_energy.Get(), &DepthSecretsEnergyViewBase::SynchronizeInstant)
        .OnKill(_coins.Get(), &CoinCountView::Validate);
}

Tween DepthSecretsRewardController::CreateAnimation(const DepthSecretsRewardSlotModel& slot, Vec2 from)
{
    constexpr Vec2 spread{0.3f, 0.3f};
    const int count = slot.RewardCount;
    const Callback<> onHit(
        this, [](DepthSecretsRewardController& self) { self._sounds->PlaySound(AudioName::CustomEventItemCollect); });
    if (count <= 0 || slot.RewardType > DepthSecretsRewardType::Hint_4 ||
        slot.RewardType < DepthSecretsRewardType::Energy)
        return Sequence();
    if (slot.RewardType == DepthSecretsRewardType::Energy)
        return _energy->PlayCollectEnergyAnimation(*_effects, {from, spread, count});
    if (slot.RewardType == DepthSecretsRewardType::Coins)
    {
        _coins->Show();
        return _coins->CollectCoins(from, spread, count, count, nullptr, onHit);
    }
    ItemCounts counts{};
    counts.at(size_t(slot.RewardType) - size_t(DepthSecretsRewardType::Hint_1)) = count;
    _bag->Show();
    return _bag->CollectItems(from, {.RandomOffset = spread, .Parent = _effects.Get()}, counts, nullptr, onHit);
}

bool DepthSecretsRewardController::HasUncollectedChest() const
{
    return _settings->UncollectedChests > 0;
}

Task<> DepthSecretsRewardController::OpenUncollectedChest()
{
    // There are never more than a few; a damaged number must not keep the player from the map for good.
    constexpr int maxChests = 10;
    _settings->UncollectedChests = std::min<int>(_settings->UncollectedChests, maxChests) - 1;
    RewardScreenController& screen = _chests->GetRewardScreen<ChestFullSpriteContentScreenView>(
        _chests->CreateChest(_config->GetConfigData().RewardConfig.RewardChestConfig), CurrencySourceType::Meta,
        RewardedPlacements::RewardChestInDepthSecrets);
    const Task<> hidden = screen.UntilHidden();
    screen.ShowScreen({}, CurrencySourceType::Meta, CurrencyMonetizationType::Free, true);
    return hidden;
}

void DepthSecretsRewardController::UpdateViews()
{
    const DepthSecretsDepthPointModel next = _rewards->GetCurrentDepthPoint();
    if (DepthSecretsDepthPointView* view = FindVisible(&DepthSecretsDepthPointView::Depth, next.Depth()))
    {
        const DepthSecretsDepthPointViewModel model = _depthPoints->CreateViewModel(next);
        view->UpdateReward(model.RewardConfig, model.RewardTypes);
    }
}
