#include "game/rewards/screen/content/BaseRewardContentScreenView.h"

#include "engine/controls/ClickArea.h"
#include "game/rewards/chests/ChestViews.h"
#include "game/rewards/chests/RewardAnimationConfig.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/screen/BonusOfferCard.h"
#include "game/rewards/screen/content/RewardItemView.h"
#include "game/rewards/screen/RewardScreenAnimators.h"
#include "game/rewards/screen/RewardScreenLayout.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/effects/LightEffect.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
constexpr float PrizeSize = 420;

struct CheerStar
{
    Rect Box;
    // Degrees, clockwise.
    float Turn;
};

// On the left; the right side mirrors them.
constexpr CheerStar CheerStars[] = {{{92, 380, 44, 44}, -10}, {{72, 708, 56, 56}, -14}, {{196, 820, 40, 40}, -8}};

void AddCheerStars(Node& parent)
{
    for (const auto& [box, turn] : CheerStars)
    {
        const Rect mirrored{1080 - box.Right(), box.Y, box.Width, box.Height};
        AddImage(parent, RewardScreenLayout::AtChest(box), "icons/star").GetNode().SetRotation(-turn);
        AddImage(parent, RewardScreenLayout::AtChest(mirrored), "icons/star").GetNode().SetRotation(turn);
    }
}
}

void BaseRewardContentScreenView::LayOut()
{
    using namespace RewardScreenLayout;
    Node& root = GetNode();

    _buttonsPane = root.AddNode("Buttons");
    _offer = BonusOfferCard::Build(*_buttonsPane, BonusCardPlace());
    _submitButton = AddButton(*_buttonsPane, SubmitButtonPlace(), Kelp, "Reward.Collect", {.Name = "CollectButton"});
    LayOutPrize(*_buttonsPane);

    _cheer = root.AddNode("Cheer");
    AddCheerStars(*_cheer);
    _title = AddLabel(*_cheer, AtChest({40, 196, 1000, 104}), Style::RewardTitle);
    _rows = RewardRows::Build(root, AtChest({140, 312, 800, 404}));
    _buttonsPane->MoveToFront();
}

RewardScreenContentAnimator& BaseRewardContentScreenView::LayOutPrize(Node& buttons)
{
    using namespace RewardScreenLayout;
    Node& prize =
        GetNode().AddNode("Prize", AtChest({540 - PrizeSize / 2, ChestY - PrizeSize / 2, PrizeSize, PrizeSize}));
    prize.Add<ClickArea>().OnClick.Add(this, [](BaseRewardContentScreenView& self) { self._onRewardClick(); });
    _chestParent = prize;

    Node& light = prize.AddNode("Shine");
    AddImage(light, Place::Center({760, 760}, {0, 60}), "glyphs/glow", Colors::Glow);
    LightEffect& rays = LightEffect::AddTo(light, Place::Center({900, 900}, {0, 20}));
    AddImage(light, Place::Bottom({500, 56}, -4), "glyphs/disc", Colors::SandDeep.WithAlpha(0.6f));
    ParticleView& sparks = AddChestSparks(prize, PrizeSize);

    _centralImage = AddImage(prize, Place::Center({PrizeSize, PrizeSize}), "");
    _centralImage->GetNode().SetName("CentralImage");
    _centralImage->SetKeepsProportions(true);
    _tutorialCursor = AddTutorialCursor(GetNode(), AtChest({540, ChestY, 0, 0})).GetNode();
    return GetNode().Add<RewardScreenContentAnimator>(
        RewardScreenContentAnimator::Parts{prize, _centralImage->GetNode(), light, rays, sparks, buttons});
}

PurchaseButtonController& BaseRewardContentScreenView::PurchaseButton() const
{
    return _offer->BuyButton();
}

RewardScreenContentAnimator& BaseRewardContentScreenView::Animator() const
{
    return *Find<RewardScreenContentAnimator>();
}

void BaseRewardContentScreenView::SetupContent(
    const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement)
{
    const RewardEntries reward = chest.GetReward();
    _sockets = _rows->LayOutSockets(reward.size());
    _onRewardClick = std::move(onRewardClick);
    _centralImage->GetNode().SetActive(false);
    _cheer->SetOpacity(0);
    SetTitle("Reward.Title.Chest");
    DisableTutorialCursor();
    _offer->Setup(chest);
    PurchaseButton().SetRewardPlacement(rewardedPlacement);
}

Node& BaseRewardContentScreenView::CreateSocket()
{
    _sockets = _rows->LayOutSockets(_sockets.size() + 1);
    Node& socket = *_sockets.front();
    _sockets.erase(_sockets.begin());
    return socket;
}

void BaseRewardContentScreenView::SetTitle(Phrase title)
{
    SetText(*_title, std::move(title));
}

void BaseRewardContentScreenView::ResetContent()
{
    _appearing.Kill();
    for (const auto& item : std::exchange(_items, {}))
        if (item)
            _pool->ReturnToPool(*item);
    _sockets.clear();
    DisableTutorialCursor();
}

void BaseRewardContentScreenView::PrepareCentralImage(const ChestLook&)
{
    _centralImage->GetNode().SetActive(true);
}

Node& BaseRewardContentScreenView::CentralImageChangeParent(Node& parent)
{
    Node& image = _centralImage->GetNode();
    Node& before = *image.Parent();
    image.SetParent(parent, Node::Keep::ScreenPlace);
    return before;
}

void BaseRewardContentScreenView::ShowTutorialDelayed(float delay)
{
    _cursorDelay = Sequence().AppendInterval(delay).AppendCallback(
        _tutorialCursor.Get(), [](Node& cursor) { cursor.SetActive(true); });
}

void BaseRewardContentScreenView::DisableTutorialCursor()
{
    _cursorDelay.Kill();
    _tutorialCursor->SetActive(false);
}

Sequence BaseRewardContentScreenView::PlayCollectHintsAnimation(const RewardEntries& reward)
{
    using namespace RewardAnimationConfig;
    constexpr float interval = 0.5f;
    // They stay small until they leave the chest.
    constexpr float secondsToGrow = 0.8f;
    const Callback<> sound(
        _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CompletionRewardItemFly); });

    Sequence appearing;
    appearing.Append(Tween::Fade(_cheer, 1, ShowCompletionScreenDuration));
    // Goods without a place are not shown, but the player gets them as well.
    for (size_t i = 0; i < std::min(reward.size(), _sockets.size()); ++i)
    {
        auto& item = _pool->GetFromPool<RewardItemView>(_chestParent->WorldCenter() + ChestOpening, *_sockets[i]);
        item.Setup(reward[i].Kind, reward[i].Amount, false);
        item.SetLocked(reward[i].IsBonus);
        _items.emplace_back(item);
        appearing.Insert(
            interval * float(i), item.PlayAnimation(
                                     _sockets[i]->WorldCenter(), ExtraRewardHintViewJumpPower,
                                     ExtraRewardHintViewJumpDuration, sound, nullptr));
        item.GetNode().SetScale(ScaleInChest);
        appearing.Insert(interval * float(i), Tween::Scale(item, 1, secondsToGrow).SetEase(Ease::InQuad));
    }
    _appearing = appearing;
    return appearing;
}

void BaseRewardContentScreenView::SetAllItemsReadyToShip()
{
    for (const auto& item : _items)
        item->IsReadyToShip = true;
}

Sequence BaseRewardContentScreenView::PlayBonusItemOpenAnimation(CoinCountView& coins, InventoryButtonView& bag)
{
    Sequence opening;
    for (const auto& item : _items)
        opening.Insert(0, item->AnimateOpen());
    return opening.Append(PlayCollectRewardAnimation(coins, bag));
}

Sequence BaseRewardContentScreenView::PlayCollectRewardAnimation(CoinCountView& coins, InventoryButtonView& bag)
{
    constexpr float interval = 0.15f;
    constexpr float secondsToFade = 0.4f;
    constexpr float fadeSeconds = 0.75f;
    const GoodsFlight flight{
        .CoinsSpread = {0.3f, 0.3f},
        .CoinsPerIcon = 5,
        .ItemsSpread = {0.3f, 0.3f},
        .MaxItemIcons = RewardConfig::MaxParticlesCount};

    // A quick player collects while goods are still on their way.
    _appearing.Complete();

    Sequence collecting;
    float time = 0;
    for (const auto& item : _items)
    {
        if (!item->IsReadyToShip)
            continue;
        const GoodsMap goods{{item->Kind(), item->Count()}};
        collecting.Insert(time, FlyGoods(goods, item->GetNode().WorldCenter(), &coins, &bag, flight))
            .Insert(time + secondsToFade, item->AnimateHide(fadeSeconds));
        time += interval;
    }
    return collecting;
}
