#pragma once

#include "ads/catalog/AdFormatValidationService.h"
#include "ads/contract/ICompositor.h"
#include "ads/kernel/ServiceLocator.h"
#include "ads/providers/IAdProvider.h"
#include "base/tasks/Semaphore.h"

class AdUnitCatalog;

// The one object that the game holds for a format. It builds the provider that the configuration asks for and has the
// ad units validated. If one of them is invalid, it falls back to the built-in configuration, but only once.
class FormatContainer : public Object, public virtual IAdProvider
{
public:
    FormatContainer(AdFormat format, std::shared_ptr<ICompositor> compositor, ServiceLocator& serviceLocator);

    AdFormat Format() const { return _format; }
    bool IsFallenBack() const { return _isFallenBack; }

    virtual Task<> Initialize(AdConfiguration configuration, AdConfiguration defaultConfiguration) = 0;
    // Falls back if the unit is invalid, now or after a later update of the catalogue. Never throws.
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration);
    // The reason has no effect; it only helps to find faults.
    Task<> FallbackToDefault(std::string reason);

protected:
    virtual Task<> ApplyFallback() = 0;

    void BeginInitialize(AdConfiguration defaultConfiguration);
    void BeginDispose();
    bool IsDisposed() const { return _isDisposed; }
    const AdConfiguration& DefaultConfiguration() const { return _defaultConfiguration; }
    ServiceLocator& Services() const { return _serviceLocator; }

    // Lets the binding build a provider for one ad unit. Throws if it is not a T.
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

    // Providers are freed only with the container: one of them may have asked for its own replacement, and open shows
    // get their result through it. Each start adds at most two.
    template <class T>
    T& AddProvider(std::unique_ptr<T> provider)
    {
        T& added = *provider;
        _providers.push_back(std::move(provider));
        return added;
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
