#pragma once

#include "ads/kernel/StateMachine.h"
#include "ads/providers/BidfloorContext.h"
#include "ads/providers/ExtraDataService.h"
#include "ads/providers/IAdProvider.h"
#include "ads/providers/LoadService.h"

// What the providers of one ad unit have in common, whatever the format.
class AdProvider : public Object, public virtual IAdProvider
{
public:
    AdProvider(std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData);
    ~AdProvider() override;

    ILoadService* LoadService() override { return &_loadService; }
    BidfloorContextFiller* Bidfloor() override { return &_bidfloor; }
    ExtraDataService& ExtraData() { return *_extraData; }

    Task<> SetExtraData(std::string key, std::string value, CancelToken token = {});
    Task<> SetLocalExtraData(std::string key, std::string value, CancelToken token = {});

    // A context of the current ad; null if there is none.
    template <class Context>
    std::shared_ptr<Context> GetContext() const
    {
        return _machine->GetContext<Context>();
    }

protected:
    StateMachine& Machine() const { return *_machine; }
    void InitializeServices(std::shared_ptr<const AdFormatConfiguration> configuration);
    virtual bool IsLoadedAdUsable() { return true; }
    void ReleaseBidfloor() { _bidfloor.Dispose(); }

private:
    std::unique_ptr<StateMachine> _machine;
    std::unique_ptr<ExtraDataService> _extraData;
    ::LoadService _loadService;
    BidfloorContextFiller _bidfloor;
};
