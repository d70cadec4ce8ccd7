#pragma once

#include "services/store/StoreLedger.h"
#include "services/store/StoreService.h"

// The modules of the local store differ in their receipts.
class LocalStoreModule : public IPurchasingModule, public IExtensionProvider
{
public:
    virtual std::string ReceiptOf(const StoreLedger::Entry& purchase) const;
    IWebShopExtension* WebShopExtension() override { return nullptr; }
};

class LocalWebShopModule : public LocalStoreModule, public IWebShopExtension
{
public:
    LocalWebShopModule(WebShopConfiguration configuration, StoreLedger& ledger)
        : _configuration(std::move(configuration)),
          _ledger(ledger)
    {
    }

    std::string ReceiptOf(const StoreLedger::Entry& purchase) const override;
    IWebShopExtension* WebShopExtension() override { return this; }
    void RequestAccessToken(Handler onSuccess, Handler onError) override;

private:
    const WebShopConfiguration _configuration;
    StoreLedger& _ledger;
};
