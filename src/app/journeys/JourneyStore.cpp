#include "app/journeys/JourneyStore.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"

void JourneyStore::Reset(const Json&)
{
    _options = {};
}

void JourneyStore::AfterStart(App& app)
{
    _store = app.Services().Get<LocalStore>();
    _store->Options = _options;
    if (auto* player = app.Services().TryGet<JourneyPlayer>())
        player->KeepInMoments(app.Services().Get<StoreLedger>().Path().lexically_relative(player->DataFolder()));
}

void JourneyStore::SetOptions(const Json& options)
{
    if (const Json* ready = options.Find("ready"))
        _options.IsReady = ready->AsBool();
    if (const Json* products = options.Find("sell"))
        for (const auto& [id, price] : products->Members())
            _options.MoreProducts.Set(id, price.AsDouble());
    if (_store)
        _store->Options.MoreProducts = _options.MoreProducts;
}

void JourneyStore::AddJourneyFunctions(JourneyFunctions& functions)
{
    // store{ready = false} keeps the store closed from the next start on. store{sell = {id = 1.99}} adds products; a
    // price of 0 removes one.
    functions.Add("store", [this](Json options) { SetOptions(options); });
    // Returns all purchases, oldest first, as {product, state}. The state is "paid" or "finished".
    functions.Add(
        "purchases",
        [](StoreLedger& ledger)
        {
            Json list = Json::Array();
            for (const StoreLedger::Entry& entry : ledger.Entries())
            {
                Json purchase = Json::Object();
                purchase.Set("product", entry.Product);
                purchase.Set("state", entry.IsFinished ? "finished" : "paid");
                list.Add(std::move(purchase));
            }
            return list;
        });
    // Makes the game drop the next purchase that the store delivers, like the button in the developer panel.
    functions.Add("failNextPurchase", [](PurchasesPlayerSettings& settings) { settings.IsFailNextPurchase = true; });

    functions.AddWayOut("PurchaseSheet/CancelButton");
    functions.AddWayOut("RestoredPurchases/CollectButton");
}
