#include "app/developer/cheats/CheatPages.h"

#include "game/progress/SessionPlayerSettings.h"
#include "game/store/activities/StoreActivitiesController.h"
#include "game/store/promotions/PromotionListRemoteConfig.h"
#include "game/store/promotions/PromotionsPlayerSettings.h"
#include "game/store/promotions/SaleController.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "kit/time/timers/RealTimeTimerController.h"

template <class... Services>
class OfferCheatsView : public CheatsView<PromotionListRemoteConfig, PromotionsPlayerSettings, MyDtTime, Services...>
{
protected:
    // Pretends that every instant sale was last shown this long ago.
    void ResetOffers(TimeSpan age)
    {
        auto& settings = this->template Use<PromotionsPlayerSettings>();
        for (const auto& sale : this->template Use<PromotionListRemoteConfig>().GetConfigData().InstantSales)
        {
            PromotionOfferSettings shown = settings.OfferShowSettings(sale.Id);
            shown.LastShowDate = this->template Use<MyDtTime>().UtcNow() - age;
            settings.OfferShowSettings(sale.Id) = shown;
        }
    }
};

class StoreCheatsView
    : public OfferCheatsView<SaleController, StoreActivitiesController, PurchasesPlayerSettings, SessionPlayerSettings>
{
public:
    void Initialize() override
    {
        _resetsStarts = Rows().Switch("Starts", "With today's count of starts", false);
        Rows().Action("StarterPack", "Starter pack", "Reset", [this] { ResetStarterPack(); });
        Rows().Action(
            "ProfitPack", "Offers were shown 72 hours ago", "Reset", [this] { ResetOffers(TimeSpan::FromHours(72)); });
        Rows().Action(
            "Fail", "The next purchase", "Let it fail",
            [this] { Use<PurchasesPlayerSettings>().IsFailNextPurchase = true; });
        Rows().Minutes("Minutes", "Activities: minutes", [this](TimeSpan left) { SetTimer(left); });
        Rows().Action("Activities", "Activities", "Reset", [this] { Use<StoreActivitiesController>().ResetSlots(); });
    }

private:
    void ResetStarterPack()
    {
        Use<SaleController>().CheatResetSale();
        if (_resetsStarts->IsOn())
            Use<SessionPlayerSettings>().TodayStartSessionCount = 0;
    }

    void SetTimer(TimeSpan left)
    {
        RealTimeTimerController& timer = Use<StoreActivitiesController>().TimerController();
        timer.StopTimer();
        timer.StartTimer(Use<MyDtTime>().UtcNow(), left);
    }

    Ref<Toggle> _resetsStarts;
};

class PromotionsCheatView : public OfferCheatsView<>
{
public:
    void Initialize() override
    {
        Rows().Action(
            "Reset", "Offers were shown 10 days ago", "Reset", [this] { ResetOffers(TimeSpan::FromDays(10)); });
    }
};

void AddShopCheats(CheatDialogPage& page)
{
    page.AddView<StoreCheatsView>("Shop");
    page.AddView<PromotionsCheatView>("Promotions");
}
