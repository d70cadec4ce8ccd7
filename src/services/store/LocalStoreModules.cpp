#include "services/store/LocalStoreModules.h"

#include "base/hashes/Hashes.h"
#include "base/json/Json.h"
#include "base/log/Dbg.h"
#include "base/text/Split.h"
#include "engine/frame/Wait.h"

namespace
{
Json OrderOf(const StoreLedger::Entry& purchase)
{
    Json order = Json::Object();
    order.Set("orderId", "order-" + purchase.TransactionId);
    order.Set("productId", purchase.Product);
    return order;
}

std::string MakeReceipt(const char* store, const StoreLedger::Entry& purchase, const Json& payload)
{
    Json receipt = Json::Object();
    receipt.Set("Store", store);
    receipt.Set("TransactionID", purchase.TransactionId);
    receipt.Set("Payload", payload.Write());
    return receipt.Write();
}

std::string TokenPart(std::string_view text)
{
    return Replace(Replace(Replace(ToBase64(text), "+", "-"), "/", "_"), "=", "");
}

// Needs no key, because nobody checks the signature in the third part.
std::string TokenFor(const std::string& userId)
{
    Json content = Json::Object();
    content.Set("sub", userId);
    return Join({TokenPart(R"({"alg":"none","typ":"JWT"})"), TokenPart(content.Write()), TokenPart("local")}, ".");
}
}

std::string LocalStoreModule::ReceiptOf(const StoreLedger::Entry& purchase) const
{
    Json payload = Json::Object();
    payload.Set("json", OrderOf(purchase).Write());
    return MakeReceipt("LocalStore", purchase, payload);
}

std::string LocalWebShopModule::ReceiptOf(const StoreLedger::Entry& purchase) const
{
    return MakeReceipt("LocalWebShop", purchase, OrderOf(purchase));
}

void LocalWebShopModule::RequestAccessToken(Handler onSuccess, Handler onError)
{
    if (_configuration.LogLevel == WebShopLogLevel::Debug)
        Dbg::Log("[LocalStore]", "An access token is requested for", _configuration.MainSettings.ProjectId);
    try
    {
        RunOnWorker([onSuccess, userId = _ledger.UserId()] { onSuccess(TokenFor(userId)); });
    }
    catch (const std::exception& error)
    {
        RunOnWorker([onError, message = std::string(error.what())] { onError(message); });
    }
}
