#pragma once

#include "ads/catalog/AdFormatValidationService.h"
#include "ads/contract/ICompositor.h"
#include "ads/kernel/ServiceLocator.h"
#include "ads/providers/IAdProvider.h"
#include "base/tasks/Semaphore.h"

class AdUnitCatalog;

// The one object that the game holds for a format. Behind it the container builds what the configuration asks for,
// has its ad units validated, and falls back to the built-in configuration, once, when one of them is no good.
class FormatContainer : public Object, public virtual IAdProvider
{
public:
    FormatContainer(AdFormat format, std::shared_ptr<ICompositor> compositor, ServiceLocator& serviceLocator);

    AdFormat Format() const { return _format; }
    bool IsFallenBack() const { return _isFallenBack; }

    virtual Task<> Initialize(AdConfiguration configuration, AdConfiguration defaultConfiguration) = 0;
    // Falls back when the unit is not valid, now or when the catalogue has news. It never fails.
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration);
    // The reason is for whoever looks for a fault; it changes nothing.
    Task<> FallbackToDefault(std::string reason);

protected:
    virtual Task<> ApplyFallback() = 0;

    void BeginInitialize(AdConfiguration defaultConfiguration);
    void BeginDispose();
    bool IsDisposed() const { return _isDisposed; }
    const AdConfiguration& DefaultConfiguration() const { return _defaultConfiguration; }
    ServiceLocator& Services() const { return _serviceLocator; }

    // A new provider of one ad unit from the binding; one of another kind is an error.
    template <class T>
    std::unique_ptr<T> BuildProvider()
    {
        std::unique_ptr<IAdProvider> built = _compositor->Build(_serviceLocator);
        T* provider = dynamic_cast<T*>(built.get());
        if (!provider)
            throw InvalidState("the compositor has built no " + std::string(TypeName<T>()));
        std::ignore = built.release();
        return std::unique_ptr<T>(provider);
    }

    // A provider is freed only with the container: it may be the one that has asked for its own replacement, and a show
    // gets its answer through it. There are no more than two for each start.
    template <class T>
    T& Keep(std::unique_ptr<T> provider)
    {
        T& kept = *provider;
        _providers.push_back(std::move(provider));
        return kept;
    }

private:
    void RememberForRevalidation(const AdFormatConfiguration& configuration);
    void SubscribeToCatalog();
    void UnsubscribeFromCatalog();
    Task<> RevalidateAfterCatalogSync();

    const AdFormat _format;
    std::shared_ptr<ICompositor> _compositor;
    ServiceLocator& _serviceLocator;
    AdConfiguration _defaultConfiguration;
    std::vector<std::unique_ptr<IAdProvider>> _providers;
    std::vector<AdFormatConfiguration> _validatedConfigurations;
    AdUnitCatalog* _catalog = nullptr;
    Semaphore _fallbackLock;
    bool _isFallenBack = false;
    bool _isDisposed = false;
};
