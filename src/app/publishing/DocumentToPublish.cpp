#include "app/publishing/DocumentToPublish.h"

#include "base/container/Container.h"
#include "base/errors/Errors.h"
#include "base/json/Records.h"
#include "base/text/Format.h"
#include "engine/resources/TextResources.h"
#include "game/events/machine/schedule/EventMachineRemoteConfig.h"
#include "game/notifications/NotificationsHelper.h"
#include "game/notifications/texts/AndroidNotificationConfigurators.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "game/placements/PlacementsRemoteConfig.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/texts/LocalizationController.h"

namespace
{
// With a faulty condition, games would never open the dialog, and only their logs would say why.
void CheckConditions(const PlacementsRemoteConfigBase& document, const DialogPlacementsArgumentCollector& arguments)
{
    for (const auto& [placement, entries] : document.GetConfigData())
        for (const PlacementConfig& entry : entries)
        {
            const Condition condition(entry.Condition);
            try
            {
                condition.Check(arguments.GetArgumentsOrExamples(condition.GetArgumentNames()));
            }
            catch (const ArgumentError& error)
            {
                throw ArgumentError("The game cannot use the condition of " + entry.Id + ": " + error.what());
            }
        }
}

// Prizes that wait for the end of an event, such as those of the regatta, can only be collected afterwards.
void CheckSchedule(const EventMachineConfig& schedule)
{
    for (const auto& [type, event] : schedule.Events)
        if (event->MechanicType == EventMachineEventMechanicType::Event && event->EventPostTimeInHours == 0)
            throw ArgumentError(
                "Nobody could collect the last prizes of " + EnumName(type) +
                ": it needs \"event_post_duration_hours\".");
}

// Games would leave out a reminder without a valid time or layout, and show the key of an unknown text.
void CheckReminders(
    const NotificationsConfig& reminders, const AndroidNotificationConfiguratorFactory& layouts,
    const LocalizationController& texts)
{
    for (const auto& [id, reminder] : reminders.Notifications)
    {
        const auto refuseIf = [&id](bool isWrong, const std::string& reason)
        {
            if (isWrong)
                throw ArgumentError("The game cannot use the reminder " + id + ": " + reason + ".");
        };
        const NotificationInfoConfig& info = reminder.Info;
        refuseIf(
            info.ShowTimeType == NotificationShowTimeType::Default &&
                !NotificationsHelper::TryGetIntervalByShowTime(info.ShowLockTime),
            "\"" + info.ShowLockTime + "\" is no time such as \"18:00:00\"");
        refuseIf(!layouts.Find(info.ConfiguratorId), "there is no layout " + info.ConfiguratorId);
        std::vector<std::string> keys;
        if (reminder.View)
            keys = {reminder.View->TitleKey, reminder.View->MessageKey};
        if (reminder.OpenDialogView)
            keys.insert(keys.end(), {reminder.OpenDialogView->TitleKey, reminder.OpenDialogView->MessageKey});
        for (const std::string& key : keys)
            refuseIf(!key.empty() && !texts.Has(key), "content/texts has no " + key);
    }
}

// Nobody could buy a product that the store does not have, and everybody pays the store's price.
void CheckProducts(const EconomySettings& economy, const TextResources& texts)
{
    const auto prices = ReadRecord<OrderedMap<std::string, float>>(texts.LoadText("Configs/LocalStore"));
    for (const OfferPtr& offer : economy.AllPaymentConfigs())
    {
        const PaymentConfig* payment = offer->GetPaymentConfigs().Find(PaymentConfigType::Current);
        const float* price = payment ? prices.Find(payment->ConsoleId) : nullptr;
        if (payment && (!price || *price != payment->PriceUSD))
            throw ArgumentError(Format(
                "The store does not sell {0} for {1}. Its products and prices are in content/configs/LocalStore.json.",
                payment->ConsoleId, payment->PriceUSD));
    }
}
}

void CheckDocument(const IJsonConfig& document, Container& services)
{
    if (const auto* placements = dynamic_cast<const PlacementsRemoteConfigBase*>(&document))
        CheckConditions(*placements, services.Get<DialogPlacementsArgumentCollector>());
    else if (const auto* schedule = dynamic_cast<const EventMachineRemoteConfig*>(&document))
        CheckSchedule(schedule->GetConfigData());
    else if (const auto* reminders = dynamic_cast<const NotificationsRemoteConfig*>(&document))
        CheckReminders(
            reminders->GetConfigData(), services.Get<AndroidNotificationConfiguratorFactory>(),
            services.Get<LocalizationController>());
    CheckProducts(services.Get<EconomySettings>(), services.Get<TextResources>());
}
