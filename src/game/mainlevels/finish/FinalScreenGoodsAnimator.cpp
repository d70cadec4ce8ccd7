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
// So many coins of the money box fly as one.
constexpr int AmountOfOneCoin = 3;
constexpr float ShellIconScale = 1.3f;
// However many a document puts into the money box.
constexpr int MostFlyingCoins = 50;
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

// The player has everything already. Nobody has to wait until the last thing has arrived.
Sequence FinalScreenGoodsAnimator::PlayCollectAnimation(const CompleteGameInfo& info, bool isScoringLevel)
{
    ShowMoneyBoxCoins(info.PreviousMoneyBoxCoins);
    _shells->UpdateShellsCount(isScoringLevel ? 1 : 0);
    GetNode().SetOpacity(0);
    Sequence appearing;
    appearing.Append(Tween::Fade(this, 1, FinalScreenAnimatorConfig::MainAlphaDuration));
    if (isScoringLevel)
        appearing.AppendCallback(this, &FinalScreenGoodsAnimator::CollectGoods);
    return appearing;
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

void FinalScreenGoodsAnimator::CollectGoods()
{
    if (_shells->IsVisible())
        CollectShell();
    if (_moneyBoxView->IsEnable())
        CollectCoins();
}

void FinalScreenGoodsAnimator::CollectShell()
{
    auto& shell = _pool->GetFromPool<ShellView>(_source->WorldCenter(), GetNode());
    _sounds->PlaySound(AudioName::ShellFly);
    shell.PlayAnimation(_shells->Icon().WorldCenter(), {this, &FinalScreenGoodsAnimator::OnShellArrive})
        .OnKill(_pool->GiveBack(shell));
}

void FinalScreenGoodsAnimator::OnShellArrive()
{
    _sounds->PlaySound(AudioName::ShellCollect);
    Sequence counting;
    counting.Append(Tween::Scale(_shells->Icon(), ShellIconScale, FinalScreenAnimatorConfig::MainAlphaDuration))
        .AppendCallback(_shells.Get(), [](GameAquariumShellsCountView& shells) { shells.UpdateShellsCount(); })
        .Append(Tween::Scale(_shells->Icon(), 1, FinalScreenAnimatorConfig::MainAlphaDuration));
}

void FinalScreenGoodsAnimator::CollectCoins()
{
    const int count = std::min(_moneyBox->Info().Config.Parameters.CoinsPerLevel / AmountOfOneCoin, MostFlyingCoins);
    auto& effect = _pool->GetFromPool<CollectCoinsFinalScreenEffect>(CoinSize, GetNode());
    effect
        .PlayAnimation(
            ScatterAround(*_source, count, _pool->Chance), _moneyBoxView->PigTransform(), CoinJumpPower,
            {this, &FinalScreenGoodsAnimator::OnCoinArrive}, nullptr)
        .OnKill(_pool->GiveBack(effect))
        .OnKill(
            this, [](FinalScreenGoodsAnimator& self) { self.ShowMoneyBoxCoins(self._moneyBox->Info().StoredCoins); });
}

// A full box has no room for more.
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
    rebound.PlayReboundAnimation(pig.WorldCenter(), nullptr).OnKill(_pool->GiveBack(rebound));
}

void FinalScreenGoodsAnimator::ShowMoneyBoxCoins(int coins)
{
    _shownCoins = coins;
    _moneyBoxView->UpdateCoins(coins);
}
