#include "game/mainlevels/finish/FinalScreenGoodsAnimator.h"

#include "engine/tweens/Tweens.h"
#include "game/aquarium/counters/GameAquariumShellsCountView.h"
#include "game/play/finish/CompleteGameInfo.h"
#include "game/play/finish/FinalScreenAnimatorConfig.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxGameView.h"
#include "kit/effects/flying/ShellView.h"
#include "kit/effects/swarms/CollectEffects.h"
#include "kit/effects/swarms/Scatter.h"
#include "kit/sound/SoundManager.h"

namespace
{
// How many coins of the money box one flying coin stands for.
constexpr int AmountOfOneCoin = 3;
constexpr float ShellIconScale = 1.3f;
// The limit, however many coins a document puts into the money box.
constexpr int MaxFlyingCoins = 50;
constexpr float CoinSize = 0.75f;
constexpr float CoinJumpPower = 1;
}

FinalScreenGoodsAnimator& FinalScreenGoodsAnimator::Build(Node& parent, Node& source, Callback<> onPlay)
{
    Node& root = parent.AddNode("Goods");
    auto& goods = root.Add<FinalScreenGoodsAnimator>();
    goods._source = source;
    goods._moneyBoxView = MoneyBoxGameView::Build(root, Place::Top({}, 80));
    goods._shells = GameAquariumShellsCountView::Build(root, Place::TopRight({}, 40, 80));
    goods._shells->OnPlay.Add(std::move(onPlay));
    return goods;
}

// Only an animation: the player already owns everything.
Sequence FinalScreenGoodsAnimator::PlayCollectAnimation(const CompleteGameInfo& info, bool isScoringLevel)
{
    ShowMoneyBoxCoins(info.PreviousMoneyBoxCoins);
    _shells->UpdateShellsCount(isScoringLevel ? 1 : 0);
    GetNode().SetOpacity(0);
    // Lay out first: the goods fly to the icon of a counter, and its position depends on the width of the number.
    GetNode().GetScene().Layout(GetNode());
    const Sequence collecting;
    collecting.Append(Tween::Fade(this, 1, FinalScreenAnimatorConfig::MainAlphaDuration));
    if (isScoringLevel && _shells->IsVisible())
        collecting.Append(CollectShell());
    if (isScoringLevel && _moneyBoxView->IsEnable())
        collecting.Insert(FinalScreenAnimatorConfig::MainAlphaDuration, CollectCoins());
    return collecting;
}

Tween FinalScreenGoodsAnimator::GetFadeAnimation()
{
    return Tween::Fade(this, 0, FinalScreenAnimatorConfig::MainAlphaDuration);
}

void FinalScreenGoodsAnimator::EnableViewInteraction()
{
    _shells->EnableViewInteraction();
    _moneyBoxView->EnableViewInteraction();
}

void FinalScreenGoodsAnimator::DisableViewInteraction()
{
    _shells->DisableViewInteraction();
    _moneyBoxView->DisableViewInteraction();
}

Sequence FinalScreenGoodsAnimator::CollectShell()
{
    const auto play = [](AudioName name) { return [name](SoundManager& sounds) { sounds.PlaySound(name); }; };
    auto& shell = _pool->GetFromPool<ShellView>(_source->WorldCenter(), GetNode());
    Node& icon = _shells->Icon();
    // The icon may still be enlarged if the player left the previous final screen early.
    icon.SetScale(1);
    return Sequence()
        .AppendCallback(_sounds.Get(), play(AudioName::ShellFly))
        .Append(shell.PlayAnimation(icon.WorldCenter(), {_sounds.Get(), play(AudioName::ShellCollect)})
                    .OnKill(_pool->MakeReturnCallback(shell)))
        .Append(Tween::Scale(icon, ShellIconScale, FinalScreenAnimatorConfig::MainAlphaDuration))
        .AppendCallback(_shells.Get(), [](GameAquariumShellsCountView& shells) { shells.UpdateShellsCount(); })
        .Append(Tween::Scale(icon, 1, FinalScreenAnimatorConfig::MainAlphaDuration));
}

Sequence FinalScreenGoodsAnimator::CollectCoins()
{
    const int count = std::min(_moneyBox->Info().Config.Parameters.CoinsPerLevel / AmountOfOneCoin, MaxFlyingCoins);
    auto& effect = _pool->GetFromPool<CollectCoinsFinalScreenEffect>(CoinSize, GetNode());
    return effect
        .PlayAnimation(
            ScatterAround(*_source, count, _pool->RandomSource), _moneyBoxView->PigTransform(), CoinJumpPower,
            {this, &FinalScreenGoodsAnimator::OnCoinArrive}, nullptr)
        .OnKill(_pool->MakeReturnCallback(effect))
        .OnKill(
            this, [](FinalScreenGoodsAnimator& self) { self.ShowMoneyBoxCoins(self._moneyBox->Info().StoredCoins); });
}

// Coins bounce off when the money box is full.
void FinalScreenGoodsAnimator::OnCoinArrive(CoinView* coin)
{
    Node& pig = _moneyBoxView->PigTransform();
    if (_shownCoins < _moneyBox->Info().Config.Parameters.MaxCoins)
    {
        ShowMoneyBoxCoins(_shownCoins + AmountOfOneCoin);
        Tweens::Kill(pig);
        pig.SetScale(1);
        Tween::PunchScale(
            pig, FinalScreenAnimatorConfig::MoneyBoxDeltaScale, FinalScreenAnimatorConfig::MoneyBoxPunchDuration, 1, 1);
        return;
    }
    auto& rebound = _pool->GetFromPool<CoinView>(coin->GetNode().WorldPosition(), CoinSize, GetNode());
    rebound.PlayReboundAnimation(pig.WorldCenter(), nullptr).OnKill(_pool->MakeReturnCallback(rebound));
}

void FinalScreenGoodsAnimator::ShowMoneyBoxCoins(int coins)
{
    _shownCoins = coins;
    _moneyBoxView->UpdateCoins(coins);
}
