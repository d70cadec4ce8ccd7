#pragma once

#include "base/json/Json.h"
#include "base/objects/Object.h"
#include "game/analytics/ReportGuard.h"
#include "kit/goods/CurrencySourceType.h"

#include <optional>

enum class ItemType : int;
enum class StoreFailureReason : int;

class BiWordsSelectedTracker;
class DailyLevelPlayerSettings;
class LevelInfo;
class RemoteValues;
struct GoodsData;
struct PurchaseReport;

namespace Bi
{
class BiEvents;
class IBiAnalytics;
}

// The series that a level belongs to, such as "daily", and its number in that series.
struct BiChain
{
    std::string Name;
    int LevelNumber = 0;
};

// The parameters that all three events about a purchase share.
struct BiIapParameters
{
    std::string ProductId;
    std::string CurrencyCode;
    double CurrencyPrice = 0;
    // In dollars.
    double Price = 0;
    // In percent.
    int Discount = 0;
    std::string Location;
};

// Reports levels, coins, items, purchases and advertisements to our own server. The Send methods and the parameters of
// level events never throw, and nothing is sent before the client has started.
class BiAnalyticsHelper : public Object
{
public:
    static constexpr const char* InterstitialAdType = "interstitial";
    static constexpr const char* RewardedAdType = "rewarded";

    BiAnalyticsHelper(
        Bi::IBiAnalytics& client, BiWordsSelectedTracker& words, const RemoteValues& config,
        const DailyLevelPlayerSettings& daily)
        : _client(client),
          _words(words),
          _config(config),
          _daily(daily)
    {
    }

    // Every change of coins and items is reported with one of these two objects.
    static Json BuildIncomeParameters(
        const std::string& source, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType);
    static Json BuildOutcomeParameters(const std::string& source, CurrencySourceType sourceType);

    // The value of one or several items in coins, at current prices.
    float GetResourceCostInCurrency(ItemType type) const;
    float ConvertItemsToValueInCoins(ItemType type, int count) const;

    // The name of a product without the prefix of its store.
    static std::string RemovePrefix(const std::string& id);
    static std::string ConvertPlace(const std::string& place);
    static std::string GetAdAvailaleStatus(bool isPlacementReady, bool isControllerReady);
    // Nothing for a product that is not among the offers.
    static std::optional<BiIapParameters> CollectIapParameters(
        const PurchaseReport& purchase, const std::string& source);
    // Writes the order id of a web shop purchase into its receipt, in the same place as in receipts of the other store.
    // Returns an unreadable receipt unchanged.
    static std::string HandleXsollaReceiptForBi(const PurchaseReport& purchase);

    BiChain ExtractChain(const LevelInfo& level) const;
    Json GetLevelStatedEventParameters(const LevelInfo& level);
    // Takes the found words out of the tracker, so a second call does not contain them.
    Json GetLevelCompletedEventParameters(const LevelInfo& level);
    // These send "level_started" and "level_completed" with the parameters above, for every kind of level.
    void SendLevelStarted(const LevelInfo& level);
    void SendLevelCompleted(const LevelInfo& level);

    // AppAnalytics calls these four for every change.
    void SendItemsIncomeEvent(ItemType type, int count, const Json& parameters);
    void SendItemsOutcomeEvent(ItemType type, int count, const Json& parameters);
    void SendCoinsIncomeEvent(int count, const Json& parameters);
    void SendCoinsOutcomeEvent(int count, const Json& parameters);
    // Reports a hint that was paid for with a video as gained and used, because it is used immediately.
    void SendBiAnalyticsCurrencyEventsForRVHint(const std::string& source, ItemType type);

    void SendShopOpen(const std::string& placement, const std::string& withElements);
    void SendIapStartedEvent(const PurchaseReport& purchase, const std::string& source);
    void SendIapCompleteEvent(const PurchaseReport& purchase, const std::string& source);
    void SendIapFailedEvent(const PurchaseReport& purchase, const std::string& source, StoreFailureReason reason);
    void SendAdAvailable(const std::string& adType, const std::string& placement, const std::string& status);

    // Every record contains this as the player's level.
    int LastStartedLevelId = 0;

private:
    void Send(const std::function<void(Bi::BiEvents&)>& send);

    Bi::IBiAnalytics& _client;
    BiWordsSelectedTracker& _words;
    const RemoteValues& _config;
    const DailyLevelPlayerSettings& _daily;
    ReportGuard _guard{"report to our server"};
};

// What is reported when the player gets the goods of a purchase.
Json ToAnalyticsParameters(const GoodsData& goods);
