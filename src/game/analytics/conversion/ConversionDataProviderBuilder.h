#pragma once

#include "game/analytics/conversion/ConversionDataProvider.h"

#include <memory>

// Collects the parameters of a provider. Those of Create and the getter for media sources are required.
class ConversionDataProviderBuilder
{
    using Self = ConversionDataProviderBuilder;
    using Given = ConversionDataProviderParams;

public:
    static Self Create(
        IConversionDataInfoStorageProvider& storage, decltype(Given::SaveAndSendToAnalyticsFunc) saveAndSend,
        std::string validOrganicNaming)
    {
        return Self({storage, std::move(validOrganicNaming)}).With(&Given::SaveAndSendToAnalyticsFunc, saveAndSend);
    }

    Self& WithLogger(decltype(Given::LoggerFunc) log) { return With(&Given::LoggerFunc, log); }
    Self& WithExceptionLogger(decltype(Given::ExceptionFunc) log) { return With(&Given::ExceptionFunc, log); }
    Self& WithAnalyticsEventSender(decltype(Given::AnalyticsEventFunc) send)
    {
        return With(&Given::AnalyticsEventFunc, send);
    }
    Self& WithTargetMediaSourcesGetter(decltype(Given::TargetMediaSourcesGetter) get)
    {
        return With(&Given::TargetMediaSourcesGetter, get);
    }

    const ConversionDataProviderParams& Params() const { return _params; }
    std::unique_ptr<IConversionDataProvider> Build(PlayInstallReferrerProvider& referrer) const
    {
        return std::make_unique<ConversionDataProvider>(_params, referrer);
    }

private:
    explicit ConversionDataProviderBuilder(Given params) : _params(std::move(params)) {}

    template <class T>
    Self& With(T Given::* member, const T& value)
    {
        _params.*member = value;
        return *this;
    }

    Given _params;
};
