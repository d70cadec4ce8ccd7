#include "ads/containers/FormatContainer.h"

#include "ads/catalog/AdUnitCatalog.h"

FormatContainer::FormatContainer(
    AdFormat format, std::shared_ptr<ICompositor> compositor, ServiceLocator& serviceLocator)
    : _format(format),
      _compositor(std::move(compositor)),
      _serviceLocator(serviceLocator)
{
}

Task<AdUnitValidationReport> FormatContainer::Validate(AdFormatConfiguration configuration)
{
    RememberForRevalidation(configuration);
    try
    {
        const AdUnitValidationReport report =
            co_await _serviceLocator.GetRequired<AdFormatValidationService>().Validate(configuration);
        if (!report.IsValid)
            co_await FallbackToDefault("Validation failed: " + report.Reason);
        co_return report;
    }
    catch (const std::exception& error)
    {
        co_return AdUnitValidationReport::NotValid(std::string("Validate threw: ") + error.what());
    }
}

Task<> FormatContainer::FallbackToDefault(std::string)
{
    co_await _fallbackLock.Wait();
    const Semaphore::Turn turn(_fallbackLock);
    if (_isFallenBack)
        co_return;
    co_await ApplyFallback();
    _isFallenBack = true;
}

void FormatContainer::BeginInitialize(AdConfiguration defaultConfiguration)
{
    _defaultConfiguration = std::move(defaultConfiguration);
    _isFallenBack = false;
}

void FormatContainer::BeginDispose()
{
    _isDisposed = true;
    UnsubscribeFromCatalog();
}

void FormatContainer::RememberForRevalidation(const AdFormatConfiguration& configuration)
{
    if (!FindProviderConfiguration(_validatedConfigurations, configuration.AdUnit()))
        _validatedConfigurations.push_back(configuration);
    if (!_isDisposed)
        SubscribeToCatalog();
}

void FormatContainer::SubscribeToCatalog()
{
    if (_catalog)
        return;
    _catalog = _serviceLocator.TryGet<AdUnitCatalog>();
    if (_catalog)
        _catalog->Synced.Add(this, &FormatContainer::RevalidateAfterCatalogSync);
}

void FormatContainer::UnsubscribeFromCatalog()
{
    if (AdUnitCatalog* catalog = std::exchange(_catalog, nullptr))
        catalog->Synced.RemoveAll(this);
}

Task<> FormatContainer::RevalidateAfterCatalogSync()
{
    for (const AdFormatConfiguration& configuration : std::vector(_validatedConfigurations))
        if (!_isFallenBack)
            co_await Validate(configuration);
}
