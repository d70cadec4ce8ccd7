#include "game/rewards/levels/ExtraRewardView.h"

#include "engine/layout/LineGroup.h"
#include "game/rewards/chests/RewardAnimationConfig.h"
#include "kit/effects/ItemCounterView.h"
#include "kit/sound/SoundManager.h"

ExtraRewardView& ExtraRewardView::Build(Node& parent, const Place& place)
{
    constexpr int kindsOfHelpers = 4;
    Node& row = parent.AddNode("ExtraReward", place);
    row.Add<HorizontalGroup>(LineSettings{.Spacing = 24});
    auto& view = row.Add<ExtraRewardView>();
    for (int i = 0; i < kindsOfHelpers; ++i)
        view._counters.emplace_back(ItemCounterView::Build(row, Place::Center({176, 220})));
    return view;
}

Sequence ExtraRewardView::PlayCollectHintsAnimation(const GoodsMap& goods, Vec2 startPosition)
{
    using namespace RewardAnimationConfig;
    const Callback<> sound(
        _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CompletionRewardItemFly); });

    Sequence jumps;
    auto counter = _counters.begin();
    for (const auto& [kind, amount] : goods)
    {
        if (kind < ContainerItemType::Hint_1 || kind > ContainerItemType::Hint_4)
            continue;
        auto& hint = _pool->GetFromPool<HintView>(startPosition, ExtraRewardHintSize, (*counter)->GetNode());
        hint.SetSpriteId(int(kind) - 1);
        _hints.emplace_back(hint);
        jumps
            .Append(hint.PlayAnimation(
                (*counter)->ItemViewPosition(), ExtraRewardHintViewJumpPower, ExtraRewardHintViewJumpDuration, sound,
                nullptr))
            .Append((*counter)->PlayAppearTextAnimation(amount, ExtraRewardCounterAlphaDuration));
        ++counter;
    }
    return jumps;
}

void ExtraRewardView::ResetView()
{
    for (const auto& hint : std::exchange(_hints, {}))
        if (hint)
            _pool->ReturnToPool(*hint);
}
