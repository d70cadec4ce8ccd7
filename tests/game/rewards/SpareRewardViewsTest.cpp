#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/aquarium/dialogs/AquariumMetaInfoDialogController.h"
#include "game/rewards/chests/ChestViews.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/levels/ExtraRewardView.h"
#include "game/rewards/screen/RewardScreenAnimators.h"
#include "game/rewards/welcome/DailyBonusDialogAnimator.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/promotions/dialogs/SaleDialogControllers.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/store/shop/items/StoreItemController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/flying/BonusElementView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/progress/Counter.h"

#include <gtest/gtest.h>

// Views that no screen of the game uses yet.
namespace
{
class SpareRewardViewsTest : public testing::Test
{
protected:
    using enum ContainerItemType;

    SpareRewardViewsTest()
    {
        ExceptionLog::Clear();
        Player.Start({});
        Player.Run(6);
        Stage = Player.Find("RewardScreens").AddNode("Spare");
    }
    ~SpareRewardViewsTest() override { EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>()); }

    template <class T>
    T& Service()
    {
        return Player.Services().Get<T>();
    }

    JourneyWorld World;
    JourneyPlayer Player{World};
    Ref<Node> Stage;
};

class RowWithTwoButtons : public ShopItemMultipleButtonsController
{
public:
    static RowWithTwoButtons& Build(Node& parent)
    {
        auto& row = AddItem<RowWithTwoButtons>(parent, {Width, 200});
        for (const float x : {-200.f, 200.f})
            row.AddPurchaseButtonToList(AddPurchaseButton(row.Content(), Place::Center({300, 120}, {x, 0})));
        return row;
    }
};
}

TEST_F(SpareRewardViewsTest, OnlyHelpersJumpIntoTheRow)
{
    auto& row = Stage->GetScene().Create<ExtraRewardView>(*Stage, Place::Center({900, 220}));
    const Sequence jumps = row.PlayCollectHintsAnimation({{Coins, 5}, {Hint_2, 3}, {Spins, 1}, {Hint_4, 7}}, {0, -400});
    Player.Run(4);
    EXPECT_FALSE(jumps.IsPlaying());
    EXPECT_EQ(Stage->FindAllInSubtree<HintView>().size(), 2u);
    row.ResetView();
    EXPECT_FALSE(Stage->FindInSubtree<HintView>());
}

TEST_F(SpareRewardViewsTest, AChestAnswersATapWhileItMay)
{
    int taps = 0;
    auto& chest = Service<UIElementsPool>().GetFromPool<RewardChestComponentController>(*Stage);
    chest.Setup(true, [&] { ++taps; });
    chest.SetHandCursorVisible(true);
    for (const bool isInteractable : {true, false})
    {
        chest.IsInteractable = isInteractable;
        Player.Run(0.5);
        Player.Tap("Spare/Chest");
    }
    EXPECT_EQ(taps, 1);
}

TEST_F(SpareRewardViewsTest, TheMachineClosesToWhereItBegan)
{
    const DailyBonusDialogAnimator::Parts parts{
        AddImage(*Stage, Place::Fill(), "panels/plain"), Stage->AddNode("Content"), Stage->AddNode("Machine"),
        Stage->AddNode("Timer"), Stage->AddNode("Buttons")};
    auto& animator = Stage->Add<DailyBonusDialogAnimator>(parts);
    int ends = 0;
    animator.Setup();
    animator.PlayShowAnimation([&] { ++ends; });
    Player.Run(1);
    animator.HideSpinButtons();
    Player.Run(1);
    EXPECT_FALSE(parts.Content->IsTouchable());
    animator.ShowPanels();
    Player.Run(1);
    EXPECT_TRUE(parts.Content->IsTouchable() && parts.Buttons->Opacity() == 1 && parts.SlotMachine->Scale().X == 1);

    animator.PlayCloseAnimation([&] { ++ends; });
    Player.Run(1);
    EXPECT_EQ(ends, 2);
    EXPECT_TRUE(parts.Buttons->Opacity() == 0 && parts.SlotMachine->Scale().X == 0);
}

TEST_F(SpareRewardViewsTest, AnOfferOpensAsAChestWithBonusCoins)
{
    const int before = Service<PlayerSettings>().CoinsCount;
    const auto offer = Service<EconomySettings>().TryGetBundleConfig([](auto& o) { return o.OfferId() == "coins_2"; });
    auto& screen = Service<RewardChestMechanicController>().GetRewardScreen<ChestRewardContentScreenView>(
        std::make_shared<PurchasingInfoToRewardChestAdapter>(*offer), CurrencySourceType::Shop,
        RewardedPlacements::None);
    screen.ShowScreen({}, CurrencySourceType::Shop, CurrencyMonetizationType::Free, true);
    Player.Run(3);
    screen.ContentView().Animator().ShowBonusView(screen.OnHide, {0, 200}, 25);
    Player.Run(1);
    EXPECT_TRUE(JourneyPlayer::IsVisible(screen.GetNode().FindInSubtree<BonusCoinsView>()->GetNode()));

    Player.Tap("RewardScreen/CollectButton");
    Player.Run(5);
    EXPECT_FALSE(screen.GetNode().FindInSubtree<BonusCoinsView>());
    EXPECT_EQ(Service<PlayerSettings>().CoinsCount, before + 600);
}

TEST_F(SpareRewardViewsTest, EachButtonOfARowSellsItsOffer)
{
    int taps = 0;
    auto& row = Stage->GetScene().Create<RowWithTwoButtons>(*Stage);
    row.Setup(Service<EconomySettings>().ShopItems().back(), [&](OfferPtr, StoreItemController*) { ++taps; }, nullptr);
    const auto tapAll = [&]
    {
        for (Button* button : Stage->FindAllInSubtree<Button>())
        {
            Player.Run(0.5);
            button->Click();
        }
    };
    tapAll();
    row.OnReset();
    tapAll();
    EXPECT_EQ(taps, 2);
}

TEST_F(SpareRewardViewsTest, AnActionRunsBesideThePurchaseOfASale)
{
    int taps = 0;
    Service<PromotionsDialogPlacementController>()
        .CreateDialog("sale_start", DialogPlacementType::MainScreen)
        ->Find<SaleDialogView>()
        ->SetBuyAction([&] { ++taps; });
    Player.Run(1);
    Player.Tap("Promotion/BuyButton");
    Player.Run(1);
    EXPECT_EQ(taps, 1);
    EXPECT_TRUE(Player.Game().ForeignStage());
}

TEST_F(SpareRewardViewsTest, AnOldPlayerIsToldOfFiftyShellsAtMost)
{
    Service<PlayerSettings>().TotalLevelId = 120;
    auto& dialog = Service<DialogsManager>().ShowDialog<AquariumMetaInfoDialogController>();
    dialog.SetupDialog(AquariumInfoDialogType::OldPlayer);
    Player.Run(1);
    EXPECT_EQ(dialog.Panel().FindInSubtree<Counter>()->Number().Text(), "50");
}
