#include "app/journeys/PlayedStore.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"

void PlayedStore::Reset(const Json&)
{
    _options = {};
}

void PlayedStore::AfterStart(App& app)
{
    _store = app.Services().Get<LocalStore>();
    _store->Options = _options;
    if (auto* player = app.Services().TryGet<JourneyPlayer>())
        player->KeepInMoments(app.Services().Get<StoreLedger>().Path().lexically_relative(player->DataFolder()));
}

void PlayedStore::SetOptions(const Json& options)
{
    if (const Json* ready = options.Find("ready"))
        _options.IsReady = ready->AsBool();
    if (const Json* products = options.Find("sell"))
        for (const auto& [id, price] : products->Members())
            _options.MoreProducts.Set(id, price.AsDouble());
    if (_store)
        _store->Options.MoreProducts = _options.MoreProducts;
}

void PlayedStore::AddWords(JourneyWords& words)
{
    // store{ready = false}: it does not open from the next start on. store{sell = {id = 1.99}}: further products; a
    // price of 0 withdraws one.
    words.Add("store", [this](Json options) { SetOptions(options); });
    // The ledger, oldest first: {product, state} with "paid" or "finished".
    words.Add(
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
    // The game drops the next purchase that the store delivers, as developer tools make it do.
    words.Add("failNextPurchase", [](PurchasesPlayerSettings& settings) { settings.IsFailNextPurchase = true; });

    words.AddWayOut("PurchaseSheet/CancelButton");
    words.AddWayOut("RestoredPurchases/CollectButton");
}
