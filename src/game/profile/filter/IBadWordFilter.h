#pragma once

#include "base/tasks/Task.h"

#include <functional>
#include <memory>
#include <string>
#include <vector>

struct BadWordFilterResult
{
    // The bad words that were found, not always spelt as in the text.
    std::vector<std::string> Words;

    bool IsBad() const { return !Words.empty(); }
};

// Finds offensive words in a short text.
class IBadWordFilter
{
public:
    using LogFunc = std::function<void(const std::string& line)>;
    using ErrorHandler = std::function<void(const std::exception& error)>;

    virtual ~IBadWordFilter() = default;

    virtual Task<BadWordFilterResult> Find(std::string text, CancelToken token) = 0;
    // For the log.
    virtual std::string GetFilterName() const = 0;
    virtual IBadWordFilter& SetLogFunc(LogFunc) { return *this; }
    virtual IBadWordFilter& SetErrorHandler(ErrorHandler) { return *this; }
};

// Holds the settings of a filter and creates it.
class IFilterProvider
{
public:
    virtual ~IFilterProvider() = default;

    bool IsUse = false;

    // True if the filter has everything it needs.
    virtual bool IsValid() const = 0;
    virtual std::shared_ptr<IBadWordFilter> Get() = 0;
};
