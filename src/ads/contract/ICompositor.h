#pragma once

#include <memory>

class IAdProvider;
class ServiceLocator;

// What a binding brings for each format: it assembles a new provider, not yet initialised, whenever one is needed.
class ICompositor
{
public:
    virtual ~ICompositor() = default;
    // The locator holds the AdWorld, and all that the binding has bound.
    virtual std::unique_ptr<IAdProvider> Build(ServiceLocator& serviceLocator) = 0;
};
