#pragma once

#include "base/json/Json.h"
#include "bi/BiEventsEnums.h"

#include <string>
#include <vector>

namespace Bi
{
class IBiAnalytics;
struct CrashRecord;

// What a store's receipt says about its order; empty where it cannot be read.
struct ReceiptIds
{
    std::string OrderId;
    std::string TransactionId;
};

// The events that the server knows, each with its name and the keys of its parameters.
class BiEvents
{
public:
    static constexpr const char* ScreenChangedEvent = "screen_changed";
    static constexpr const char* ProgressRestoredEvent = "progress_restored";
    static constexpr const char* CurrencyIncomeEvent = "currency_income";
    static constexpr const char* CurrencyOutcomeEvent = "currency_outcome";
    static constexpr const char* ShopOpenEvent = "shop_opened";
    static constexpr const char* IapStartedEvent = "iap_started";
    static constexpr const char* IapPurchaseFailedEvent = "iap_purchase_failed";
    static constexpr const char* IapPurchaseCompletedEvent = "iap_purchase_completed";

    // The vocabulary of reports about advertisements.
    struct AdEventConsts
    {
        static constexpr const char* AdAvailableEvent = "ad_available";
        static constexpr const char* AdRequestedEvent = "ad_requested";
        static constexpr const char* AdLoadedEvent = "ad_loaded";
        static constexpr const char* AdStartedEvent = "ad_started";
        static constexpr const char* AdFinishedEvent = "ad_finished";
        static constexpr const char* AdBlockedEvent = "ad_blocked";
        static constexpr const char* AdTypeParameter = "ad_type";
        static constexpr const char* AdPlacementParameter = "placement";
        static constexpr const char* AdStatusParameter = "status";
        static constexpr const char* AdRevenueParameter = "revenue";
        static constexpr const char* AdAdditionalInfoParameter = "additional_info";
        static constexpr const char* AdIsRewardReceivedParameter = "is_reward_received";
        static constexpr const char* AdStartTimeParameter = "start_watch_time";
        static constexpr const char* AdTrackingIdParameter = "tracking_id";
        static constexpr const char* AdIsClickedParameter = "is_clicked";
        static constexpr const char* AdDisplayDurationParameter = "display_duration";
        static constexpr const char* AdIsUserReturnedParameter = "is_user_returned";
        static constexpr const char* AdCrashInfoParameter = "crash_info";
        static constexpr const char* AdSubstitutionReason = "substitution_reason";
        static constexpr const char* AdUnitParameter = "ad_unit";
        static constexpr const char* AdNetworkParameter = "network";
        static constexpr const char* CreativeIdParameter = "creative_id";
        static constexpr const char* ShouldLoadNewAdParameter = "should_load_new_ad";
        static constexpr const char* BlockReasonsParameter = "block_reasons";
        static constexpr const char* ReportReasonsParameter = "report_reasons";
        static constexpr const char* AnalyzeResultsParameter = "analyze_results";
        static constexpr const char* UserDefinedApplicationParameter = "user_defined_application";
        static constexpr const char* UserDefinedDomainParameter = "user_defined_domain";
        static constexpr const char* StepParameter = "step";
        static constexpr const char* AdStatusSuccess = "success";
        static constexpr const char* AdStatusFailedObsolete = "failed";
        static constexpr const char* AdStatusFailed = "failure";
        static constexpr const char* AdStatusExpired = "expired";
        static constexpr const char* AdStatusDisplayFailed = "display_failed";
        static constexpr const char* AdStatusCrash = "crash";
    };

    struct CrashEventConsts
    {
        static constexpr const char* CrashInfoParameter = "crash_info";
        static constexpr const char* CrashIdParameter = "crash_id";
        static constexpr const char* CrashesParameter = "crashes";
        static constexpr const char* CrashTypeParameter = "type";
        static constexpr const char* CrashDateParameter = "date";
        static constexpr const char* CrashSourceParameter = "source";
        static constexpr const char* CrashMessageParameter = "message";
        static constexpr const char* CrashStackTraceParameter = "stack_trace";
        static constexpr const char* CrashBackgroundParameter = "background";
        static constexpr const char* CrashWasRestartParameter = "was_restart";
    };

    explicit BiEvents(IBiAnalytics& analytics) : _analytics(analytics) {}

    void SendEvent(const std::string& eventName, const Json& eventData);

    void SendAdAvailable(const std::string& adType, const std::string& placement, const std::string& status);
    void SendScreenChanged(bool manual, const std::string& screenFrom, const std::string& screenTo);
    void SendProgressRestored(
        const std::string& previousAppsflyerId, const std::string& previousAppmetricaId,
        int progressRestorationLevelNumber);
    void SendCurrencyIncome(
        SourceTypes sourceType, const std::string& sourceName, CurrencyTypes currency,
        MonetizationTypes monetizationType, int amount, int valueInCoins);
    void SendCurrencyOutcome(
        SourceTypes sourceType, const std::string& sourceName, CurrencyTypes currency, int amount, int valueInCoins);
    void SendShopOpen(const std::string& locationFrom, const std::string& withElements);

    // currencyPrice is in the player's currency, price in US dollars.
    void SendIapStarted(
        const std::string& productId, const std::string& currencyCode, double currencyPrice, double price, int discount,
        const std::string& location);
    void SendIapPurchaseFailed(
        const std::string& productId, const std::string& currencyCode, double currencyPrice, double price, int discount,
        const std::string& location, const std::string& reason);
    void SendIapPurchaseCompleted(
        const std::string& productId, const std::string& receipt, const std::string& currencyCode, double currencyPrice,
        double price, int discount, const std::string& location);

    static ReceiptIds ParseReceipt(const std::string& receipt);
    static Json CreateCrashEntry(const CrashRecord& crash);
    static Json CreateCrashInfoEventData(const std::string& crashId, const std::vector<Json>& crashes);

private:
    IBiAnalytics& _analytics;
};
}
