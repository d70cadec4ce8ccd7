#include "app/publishing/DocumentToPublish.h"

#include "base/container/Container.h"
#include "base/errors/Errors.h"
#include "base/json/Records.h"
#include "base/text/Format.h"
#include "base/text/Split.h"
#include "engine/drawing/pictures/Pictures.h"
#include "engine/resources/TextResources.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/events/machine/schedule/EventMachineRemoteConfig.h"
#include "game/hints/usage/HintUsagesRemoteConfig.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/notifications/NotificationsHelper.h"
#include "game/notifications/texts/AndroidNotificationConfigurators.h"
#include "game/notifications/texts/NotificationViewFormater.h"
#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "game/placements/PlacementsRemoteConfig.h"
#include "game/quests/KnownQuests.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/promotions/PromotionListRemoteConfig.h"
#include "kit/config/conditions/ConditionParser.h"
#include "kit/config/gates/SoftLaunchMechanicType.h"
#include "kit/goods/GoodsChecks.h"
#include "kit/texts/LocalizationController.h"

namespace
{
template <class T>
bool HasName(Container&, const std::string& name)
{
    return TryParseEnum<T>(name).has_value();
}

bool HasHelperMode(Container&, const std::string& name)
{
    return HintUsageTypeMapper::Parse(name) != HintUsageType::None;
}

bool HasText(Container& services, const std::string& key)
{
    return services.Get<LocalizationController>().Has(key);
}

bool HasPicture(Container& services, const std::string& name)
{
    return services.Get<Pictures>().Has(name);
}

bool HasOffer(Container& services, const std::string& id)
{
    return services.Get<EconomySettings>().TryGetBundleConfig([&](const auto& one) { return one.OfferId() == id; }) !=
           nullptr;
}

bool HasVariable(Container& services, const std::string& id)
{
    return std::ranges::count(services.GetAll<INotificationTextVariable>(), id, &INotificationTextVariable::GetId) > 0;
}

// Texts in a document that name something. Games ignore a name that they do not know, because the document may be newer
// than they are.
struct Naming
{
    // Empty for all documents.
    std::string_view Document;
    // The members with such names, or with an object whose members have such names. Empty for the document itself.
    std::string_view Members;
    const char* Known;
    bool (*IsKnown)(Container& services, const std::string& name);
};

constexpr Naming Namings[] = {
    {"", "BundleIcon StickerIcon", "pictures", HasPicture},
    {"hint_usages_config",
     "baseMode baseModeRewarded ruvuvovodMode ruvuvovodModeRewarded crosswordMode crosswordModeRewarded",
     "modes of a helper", HasHelperMode},
    {"ruvuvovod_daily_level_config", "ruvuvovod_letter_opening", "modes", HasName<LetterOpeningMode>},
    {"unlock_game_elements_config", "", "elements of the game", HasName<UnLockElementType>},
    {"unlock_game_elements_config", "Softlaunch", "mechanics of soft_launch_config", HasName<SoftLaunchMechanicType>},
    {"quests", "quest_id", "quests", [](Container&, const std::string& id) { return FindKnownQuest(id) != nullptr; }},
    {"ruvuvovod_collections_config", "collection_id", "collections",
     [](Container& services, const std::string& id) { return HasText(services, "Collection.Collection.Name." + id); }},
    {"ruvuvovod_collections_config", "item_id", "finds",
     [](Container& services, const std::string& id) { return HasText(services, "Collection.Items.Name." + id); }},
    {"promotion_list_config", "BundleId", "offers of the shop", HasOffer},
    {"piggy_bank_config", "Id", "offers of the shop", HasOffer},
    {"store_view_config", "MinBundleList", "offers of the shop", HasOffer},
    {"promotion_placements_config", "Id", "promotions of promotion_list_config",
     [](Container& services, const std::string& id)
     { return services.Get<PromotionListRemoteConfig>().Find(id) != nullptr; }},
    {"local_notifications_config", "ConfiguratorId", "layouts", [](Container& services, const std::string& id)
     { return services.Get<AndroidNotificationConfiguratorFactory>().Find(id) != nullptr; }},
    {"local_notifications_config", "ShowLockTime", "times such as 18:00:00", [](Container&, const std::string& time)
     { return NotificationsHelper::TryGetIntervalByShowTime(time).has_value(); }},
    {"local_notifications_config", "TitleKey MessageKey", "texts in content/texts", HasText},
    {"local_notifications_config", "TitleVariableIds MessageVariableIds", "values for its texts", HasVariable},
};

void CheckNames(const std::string& document, std::string_view member, const Json& value, Container& services)
{
    const auto check = [&](const std::string& name)
    {
        for (const Naming& naming : Namings)
            if ((naming.Document.empty() || naming.Document == document) &&
                std::ranges::count(Split(naming.Members, " "), member) > 0 && !name.empty() &&
                !naming.IsKnown(services, name))
                throw ArgumentError(
                    Format("The game cannot use {0}: there is no {1} among the {2}.", document, name, naming.Known));
    };
    if (value.IsText())
        check(value.AsText());
    else if (value.IsArray())
        for (const Json& item : value.Items())
            CheckNames(document, member, item, services);
    else if (value.IsObject())
        for (const auto& [name, part] : value.Members())
        {
            check(name);
            CheckNames(document, name, part, services);
        }
}

// With a faulty condition, games would never open the dialog, or more often than meant, and only their logs would say
// why.
void CheckConditions(const PlacementsRemoteConfigBase& document, const DialogPlacementsArgumentCollector& arguments)
{
    for (const auto& [placement, entries] : document.GetConfigData())
        for (const PlacementConfig& entry : entries)
            try
            {
                const Condition condition(entry.Condition);
                condition.Check(arguments.GetArgumentsOrExamples(condition.GetArgumentNames()));
                // Games ignore text that is no comparison.
                for (const std::string& part : Split(entry.Condition, "&&"))
                    if (!Trim(entry.Condition).empty() && ConditionParser(part).Parse().size() != 1)
                        throw ArgumentError(
                            "\"" + std::string(Trim(part)) +
                            "\" is not one comparison such as [SaleShowInterval] >= 72.");
            }
            catch (const ArgumentError& error)
            {
                throw ArgumentError("The game cannot use the condition of " + entry.Id + ": " + error.what());
            }
}

// Tries each day of ten years.
bool EverRuns(const EventMachineConfig& schedule, EventMachineMechanicType type, const EventMachineEventConfig& event)
{
    const DateTime installation(2026, 1, 1, 23);
    for (int day = 0; day < 3650; ++day)
    {
        const DateTime now = installation.AddDays(day);
        if (event.CanStartAt({now, installation, schedule.IsUseWeekDelay, schedule.WeeksCycle}).IsSuccess)
            return event.ToEvent(type, now).MainDuration.Diff() > TimeSpan();
    }
    return false;
}

void CheckSchedule(const EventMachineConfig& schedule)
{
    for (const auto& [type, event] : schedule.Events)
    {
        if (!EverRuns(schedule, type, *event))
            throw ArgumentError(
                EnumName(type) +
                " would never run. It needs weekdays from 1 (Monday) to 7, weeks of the cycle, months and "
                "\"event_time\", or dates and \"event_start_days_single\". \"event_finish_date\" is the day after its "
                "last one.");
        // Prizes that wait for the end of an event, such as those of the regatta, can only be collected afterwards.
        if (event->MechanicType == EventMachineEventMechanicType::Event && event->EventPostTimeInHours == 0)
            throw ArgumentError(
                "Nobody could collect the last prizes of " + EnumName(type) +
                ": it needs \"event_post_duration_hours\".");
    }
}

// Nobody could buy a product that the store does not have, everybody pays the store's price, and a purchase counts for
// only one offer. Leaves out what only other documents sell: their faults must not keep the operator from publishing
// this one.
void CheckOffers(const std::string& text, const EconomySettings& economy, const TextResources& texts)
{
    using enum StoreProductType;
    const auto prices = ReadRecord<OrderedMap<std::string, float>>(texts.LoadText("Configs/LocalStore"));
    std::map<std::string, std::string> sellers;
    for (const OfferPtr& offer : economy.AllPaymentConfigs())
    {
        const std::string& id = offer->OfferId();
        const PaymentConfig* payment = offer->GetPaymentConfigs().Find(PaymentConfigType::Current);
        if (!payment || text.find("\"" + payment->ConsoleId + "\"") == text.npos)
            continue;
        const float* price = prices.Find(payment->ConsoleId);
        if (!price || *price != payment->PriceUSD)
            throw ArgumentError(Format(
                "The store does not sell {0} for {1}. Its products and prices are in content/configs/LocalStore.json.",
                payment->ConsoleId, payment->PriceUSD));
        const std::string& seller = sellers.emplace(payment->ConsoleId, id).first->second;
        if (seller != id)
            throw ArgumentError(Format(
                "The offers {0} and {1} have the same product, {2}. Each needs its own.", seller, id,
                payment->ConsoleId));
        // What the other types give is only known when they are bought.
        if (const auto type = offer->Type(); type != MoneyBox && type != Rewarded && type != RewardChest &&
                                             type != RewardRoad && !GivesSomething(offer->Goods()))
            throw ArgumentError("The offer " + id + " gives nothing for its price, or takes something.");
    }
}
}

void CheckDocument(const IJsonConfig& document, Container& services)
{
    const std::string text = document.JsonText();
    CheckNames(document.Name(), "", Json::Parse(text).At("config"), services);
    if (const auto* placements = dynamic_cast<const PlacementsRemoteConfigBase*>(&document))
        CheckConditions(*placements, services.Get<DialogPlacementsArgumentCollector>());
    else if (const auto* schedule = dynamic_cast<const EventMachineRemoteConfig*>(&document))
        CheckSchedule(schedule->GetConfigData());
    CheckOffers(text, services.Get<EconomySettings>(), services.Get<TextResources>());
}
