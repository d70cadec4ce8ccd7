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

// The row of levels that a level belongs to, and its number there.
struct BiChain
{
    std::string Name;
    int LevelNumber = 0;
};

// What all three events about a purchase say.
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

// Tells our own server about levels, coins, items, purchases and advertisements. No sender and no level map throws, and
// before the client has started nothing is sent.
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

    // What one item, or several, are worth in coins at today's prices.
    float GetResourceCostInCurrency(ItemType type) const;
    float ConvertItemsToValueInCoins(ItemType type, int count) const;

    // The name of a product without the prefix of its store.
    static std::string RemovePrefix(const std::string& id);
    static std::string ConvertPlace(const std::string& place);
    static std::string GetAdAvailaleStatus(bool isPlacementReady, bool isControllerReady);
    // Nothing for a product that is not among the offers.
    static std::optional<BiIapParameters> CollectIapParameters(
        const PurchaseReport& purchase, const std::string& source);
    // The web shop's receipt with its order where the other store has it; one that cannot be read stays as it is.
    static std::string HandleXsollaReceiptForBi(const PurchaseReport& purchase);

    BiChain ExtractChain(const LevelInfo& level) const;
    Json GetLevelStatedEventParameters(const LevelInfo& level);
    // Takes the words that were found in the level; a second call has none.
    Json GetLevelCompletedEventParameters(const LevelInfo& level);
    // "level_started" and "level_completed" with these parameters, for every kind of level.
    void SendLevelStarted(const LevelInfo& level);
    void SendLevelCompleted(const LevelInfo& level);

    // AppAnalytics calls these four for every change.
    void SendItemsIncomeEvent(ItemType type, int count, const Json& parameters);
    void SendItemsOutcomeEvent(ItemType type, int count, const Json& parameters);
    void SendCoinsIncomeEvent(int count, const Json& parameters);
    void SendCoinsOutcomeEvent(int count, const Json& parameters);
    // A hint that a video has paid for comes and goes at once.
    void SendBiAnalyticsCurrencyEventsForRVHint(const std::string& source, ItemType type);

    void SendShopOpen(const std::string& placement, const std::string& withElements);
    void SendIapStartedEvent(const PurchaseReport& purchase, const std::string& source);
    void SendIapCompleteEvent(const PurchaseReport& purchase, const std::string& source);
    void SendIapFailedEvent(const PurchaseReport& purchase, const std::string& source, StoreFailureReason reason);
    void SendAdAvailable(const std::string& adType, const std::string& placement, const std::string& status);

    // What every record calls the player's level.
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
