#include "game/store/purchases/PurchaseHelper.h"

#include "base/json/Json.h"
#include "services/store/StoreService.h"

std::optional<std::string> PurchaseHelper::GetOrderId(const StoreProduct& product, std::optional<IapSystemType> system)
{
    if (system != IapSystemType::StoreIap && system != IapSystemType::Xsolla)
        return {};
    try
    {
        Json order = Json::Parse(Json::Parse(product.Receipt).At("Payload").AsText());
        if (system == IapSystemType::StoreIap)
            order = Json::Parse(order.At("json").AsText());
        const Json& id = order.At("orderId");
        const std::string text = id.IsNumber() ? id.NumberText() : id.AsText();
        return text.empty() || text == "0" ? product.TransactionId : text;
    }
    catch (const std::exception&)
    {
        return {};
    }
}
