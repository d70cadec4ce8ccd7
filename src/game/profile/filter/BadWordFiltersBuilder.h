#pragma once

#include "base/objects/Object.h"
#include "game/profile/filter/IBadWordFilter.h"

#include <optional>

class BuildSettings;
class HttpClient;
class TextResources;

class IFiltersBuilder
{
public:
    using Filters = std::vector<std::shared_ptr<IBadWordFilter>>;

    virtual ~IFiltersBuilder() = default;

    // In the order in which they search. Every call returns the same filters.
    virtual const Filters& Get() = 0;
    virtual void SetLogFunc(IBadWordFilter::LogFunc logFunc) = 0;
};

// Makes the filters that are switched on and have what they need.
class BadWordFiltersBuilder : public IFiltersBuilder
{
public:
    // Reads the settings of the word lists and of the two outside services from the document. Null if there is no such
    // document.
    static std::unique_ptr<BadWordFiltersBuilder> Load(
        const std::string& path, const TextResources& documents, const BuildSettings& settings, HttpClient& web);

    std::vector<std::shared_ptr<IFilterProvider>> FilterProviders;

    const Filters& Get() override;
    void SetLogFunc(IBadWordFilter::LogFunc logFunc) override { _logFunc = std::move(logFunc); }

private:
    void Log(const std::string& message) const;

    std::optional<Filters> _filters;
    IBadWordFilter::LogFunc _logFunc;
};

// Asks one filter after the other, and waits for each, until one finds something.
class BadWordFilterController : public Object, public IBadWordFilter
{
public:
    explicit BadWordFilterController(IFiltersBuilder& builder) : _builder(builder) {}

    Task<BadWordFilterResult> Find(std::string text, CancelToken token) override;
    std::string GetFilterName() const override { return "BadWordFilterController"; }
    IBadWordFilter& SetLogFunc(LogFunc logFunc) override;
    IBadWordFilter& SetErrorHandler(ErrorHandler handler) override;

private:
    IFiltersBuilder& _builder;
    LogFunc _logFunc;
    ErrorHandler _errorHandler;
};
