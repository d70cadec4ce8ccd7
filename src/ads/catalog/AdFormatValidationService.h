#pragma once

#include "ads/configuration/AdSettings.h"
#include "base/tasks/Task.h"

#include <map>
#include <set>

class AdEventReporter;
class AdUnitCatalog;

// Whether an ad unit may be used for its format.
struct AdUnitValidationReport
{
    bool IsValid = true;
    // Empty for a plain pass.
    std::string Reason;
    // No further validator is asked.
    bool ShouldSkipRemaining = false;

    static AdUnitValidationReport Valid(std::string reason = "") { return {.Reason = std::move(reason)}; }
    static AdUnitValidationReport SkipRemaining() { return {.ShouldSkipRemaining = true}; }
    static AdUnitValidationReport NotValid(std::string reason) { return {false, std::move(reason)}; }
};

// A bare ad unit, for one that has no record of its own.
AdFormatConfiguration AdUnitValidationTarget(const std::string& adUnit, AdFormat format);

class IAdConfigurationValidator : public Object
{
public:
    virtual std::string Name() const = 0;
    virtual void Initialize(const AdSettings&) {}
    virtual Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration) = 0;
};

// The units of the built-in configuration are trusted without a further question.
class DefaultAdUnitWhitelistValidator : public IAdConfigurationValidator
{
public:
    std::string Name() const override { return "DefaultAdUnitWhitelistValidator"; }
    void Initialize(const AdSettings& settings) override;
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration) override;

private:
    std::set<std::pair<std::string, AdFormat>> _whitelist;
};

// Asks the catalogue. What that cannot decide is allowed, and the reason says why.
class AdUnitExternalValidator : public IAdConfigurationValidator
{
public:
    explicit AdUnitExternalValidator(AdUnitCatalog& catalog) : _catalog(catalog) {}

    std::string Name() const override { return "AdUnitExternalValidator"; }
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration) override;

private:
    AdUnitCatalog& _catalog;
};

// Asks its validators in turn, and reports the verdict on a unit whenever that is new.
class AdFormatValidationService : public Object
{
public:
    AdFormatValidationService(AdEventReporter& eventReporter, std::vector<IAdConfigurationValidator*> validators);

    void Initialize(const AdSettings& settings);
    // An error of a validator makes the unit invalid; a cancellation is passed on.
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration);

private:
    AdEventReporter& _eventReporter;
    std::vector<IAdConfigurationValidator*> _validators;
    std::map<std::pair<std::string, AdFormat>, std::pair<bool, std::string>> _reported;
};
