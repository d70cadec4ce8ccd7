#include "app/developer/cheats/CheatPages.h"

#include "game/rewards/balance/ResourceBalanceDataUpdater.h"
#include "game/rewards/balance/ResourceBalanceLogger.h"
#include "game/rewards/calendar/CalendarRewardController.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/road/RewardRoadController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "kit/time/timers/RealTimeTimerController.h"

#include <algorithm>

class MoneyBoxCheatsView : public CheatsView<MoneyBoxController, MyDtTime>
{
public:
    void Initialize() override
    {
        auto& box = Use<MoneyBoxController>();
        Rows().Integer("Tier", "Tier, from 0", CheatInput::Any, [&box](int index) { box.TrySetMoneyBoxIndex(index); });
        Rows().Integer("Coins", "Stored coins", CheatInput::Any, [&box](int amount) { box.SetStoredCoins(amount); });
        Rows().Minutes("Minutes", "Minutes left", [this](TimeSpan left) { SetTimer(left); });
    }

private:
    void SetTimer(TimeSpan left)
    {
        RealTimeTimerController* timer = Use<MoneyBoxController>().Info().TimerController;
        if (!timer)
            return;
        timer->StopTimer();
        timer->StartTimer(Use<MyDtTime>().UtcNow(), left);
    }
};

class CalendarRewardCheatsView : public CheatsView<CalendarRewardController, CalendarRewardPlayerSettings>
{
public:
    void Initialize() override
    {
        auto& calendar = Use<CalendarRewardController>();
        Rows().Integer(
            "Day", "Day, 1 to 7", {.Min = 1, .Max = 7}, [&calendar](int day) { calendar.SetCheatProgress(day); });
        Rows()
            .Field("Month", "Days of the month", [this](InputField& field) { SetMonthProgress(field); })
            .SetText(std::to_string(Use<CalendarRewardPlayerSettings>().LongProgress()));
        Rows().Action("Reset", "Begin the week again", "Reset", [&calendar] { calendar.ResetCheatProgress(); });
    }

private:
    void SetMonthProgress(InputField& field)
    {
        const std::vector<int> targets = Use<CalendarRewardPlayerSettings>().LocalProgressConfig();
        if (targets.empty())
            return;
        if (const auto days = CheatInput::Integer(field.Text(), {.Min = 1, .Max = std::ranges::max(targets)}))
            Use<CalendarRewardController>().SetCheatMonthProgress(*days);
        else
            PlayErrorAnimation(field);
    }
};

class RewardRoadCheatsView : public CheatsView<RewardRoadController>
{
public:
    void Initialize() override
    {
        Rows().Action(
            "Reset", "Back to the first step", "Reset", [this] { Use<RewardRoadController>().SetCurrentStep(0); });
    }
};

class WelcomeGiftChestView : public CheatsView<PlayerSettings>
{
public:
    void Initialize() override
    {
        Rows().Action(
            "Reset", "Offer it again", "Reset", [this] { Use<PlayerSettings>().IsWelcomeGiftCollected = false; });
    }
};

class ResourceBalanceCheatView
    : public CheatsView<DialogsManager, ResourceBalanceLogger, ResourceBalanceDataUpdater, ResourceBalanceDataProvider>
{
public:
    void Initialize() override
    {
        _logTypes = Rows().EnumChoice(
            "Log", "Log", ResourceBalanceLogType::None,
            [this](ResourceBalanceLogType type) { Use<ResourceBalanceLogger>().SetLogType(type); });
        Rows().Action(
            "Update", "Measure the player now", "Update",
            [this] { NotifyIfRefused(Use<ResourceBalanceDataUpdater>().UpdateData()); });
        Rows().Field("Deviation", "Deviation", [this](InputField& field) { SetDeviation(field); });
    }

    void Setup() override { _logTypes->SetValueWithoutNotify(int(Use<ResourceBalanceLogger>().LogType())); }

private:
    static constexpr const char* NotificationResourceBalanceErrorMessage = "Система баланса ресурсов не активна";

    void SetDeviation(InputField& field)
    {
        if (const auto value = CheatInput::NumberWithComma(field.Text()))
            NotifyIfRefused(Use<ResourceBalanceDataProvider>().TrySetData({.BalanceDeviation = float(*value)}));
        else
            PlayErrorAnimation(field);
    }

    void NotifyIfRefused(bool isTaken)
    {
        if (!isTaken)
            Use<DialogsManager>()
                .ShowNotification<LayerNotificationDialog>(DialogNotificationScreen::DialogScreen)
                .SetSortingLayerAndOrder(Layer::Dialog, 100)
                .SetupDialog(NotificationResourceBalanceErrorMessage);
    }

    Ref<Dropdown> _logTypes;
};

void AddRewardsCheats(CheatDialogPage& page)
{
    page.AddView<MoneyBoxCheatsView>("Money box");
    page.AddView<CalendarRewardCheatsView>("Login calendar");
    page.AddView<RewardRoadCheatsView>("Reward road");
    page.AddView<WelcomeGiftChestView>("Welcome gift");
    page.AddView<ResourceBalanceCheatView>("Resource balance");
    AddAquariumCheats(page);
}
