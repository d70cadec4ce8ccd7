#include "game/analytics/bi/BiAnalyticsHelper.h"

// There is no client yet.
void BiAnalyticsHelper::SendLevelStarted(const LevelInfo&) {}
void BiAnalyticsHelper::SendLevelCompleted(const LevelInfo&) {}
void BiAnalyticsHelper::SendItemsIncomeEvent(ItemType, int, const Json&) {}
void BiAnalyticsHelper::SendItemsOutcomeEvent(ItemType, int, const Json&) {}
void BiAnalyticsHelper::SendCoinsIncomeEvent(int, const Json&) {}
void BiAnalyticsHelper::SendCoinsOutcomeEvent(int, const Json&) {}
void BiAnalyticsHelper::SendBiAnalyticsCurrencyEventsForRVHint(const std::string&, ItemType) {}
void BiAnalyticsHelper::SendShopOpen(const std::string&, const std::string&) {}
void BiAnalyticsHelper::SendIapStartedEvent(const PurchaseReport&, const std::string&) {}
void BiAnalyticsHelper::SendIapCompleteEvent(const PurchaseReport&, const std::string&) {}
void BiAnalyticsHelper::SendIapFailedEvent(const PurchaseReport&, const std::string&, StoreFailureReason) {}
void BiAnalyticsHelper::SendAdAvailable(const std::string&, const std::string&, const std::string&) {}
void BiAnalyticsHelper::SetAbTestGroup(const std::string&) {}
