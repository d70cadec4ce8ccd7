#pragma once

#include "ads/providers/ILoadService.h"

// What can be done to the searches of a selector from outside.
class ISelectorLoadControl
{
public:
    virtual ~ISelectorLoadControl() = default;

    // For good; ads that are ready can still be shown.
    virtual void DisableLoading() = 0;
    virtual void StartLoading() = 0;
    virtual void StopLoading() = 0;
};

// Lets a selector be steered as if it were one provider. It tells of no results.
class SelectorLoadService : public ILoadService
{
public:
    explicit SelectorLoadService(ISelectorLoadControl& control) : _control(control) {}

    void DisableAutoCache() override { _control.DisableLoading(); }
    Task<> PrepareNewSearchSession(CancelToken) override { return Task<>::From(); }
    void StartLoad() override { _control.StartLoading(); }
    void StopLoad() override { _control.StopLoading(); }
    void Dispose() override {}

    Task<std::optional<AdLoadResult>> AwaitResult(CancelToken) override
    {
        return Task<std::optional<AdLoadResult>>::From();
    }

private:
    ISelectorLoadControl& _control;
};
