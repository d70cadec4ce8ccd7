#pragma once

#include "ads/providers/ILoadService.h"

// Controls the searches of a selector from outside.
class ISelectorLoadControl
{
public:
    virtual ~ISelectorLoadControl() = default;

    // Permanent, but ads that are ready can still be shown.
    virtual void DisableLoading() = 0;
    virtual void StartLoading() = 0;
    virtual void StopLoading() = 0;
};

// Lets a selector be controlled like a single provider. It reports no load results.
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
