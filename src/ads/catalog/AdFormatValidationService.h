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
    // Why the unit is invalid, or why it was let through unchecked; empty if it simply passed.
    std::string Reason;
    // If true, no further validator is asked.
    bool ShouldSkipRemaining = false;

    static AdUnitValidationReport Valid(std::string reason = "") { return {.Reason = std::move(reason)}; }
    static AdUnitValidationReport SkipRemaining() { return {.ShouldSkipRemaining = true}; }
    static AdUnitValidationReport NotValid(std::string reason) { return {false, std::move(reason)}; }
};

// Makes a minimal record for validating a unit of which only the name is known.
AdFormatConfiguration AdUnitValidationTarget(const std::string& adUnit, AdFormat format);

class IAdConfigurationValidator : public Object
{
public:
    virtual std::string Name() const = 0;
    virtual void Initialize(const AdSettings&) {}
    virtual Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration) = 0;
};

// Accepts the units of the built-in configuration without asking further validators.
class DefaultAdUnitWhitelistValidator : public IAdConfigurationValidator
{
public:
    std::string Name() const override { return "DefaultAdUnitWhitelistValidator"; }
    void Initialize(const AdSettings& settings) override;
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration) override;

private:
    std::set<std::pair<std::string, AdFormat>> _whitelist;
};

// Looks the unit up in the catalogue. If the catalogue cannot decide, the unit is allowed, and the reason says why.
class AdUnitExternalValidator : public IAdConfigurationValidator
{
public:
    explicit AdUnitExternalValidator(AdUnitCatalog& catalog) : _catalog(catalog) {}

    std::string Name() const override { return "AdUnitExternalValidator"; }
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration) override;

private:
    AdUnitCatalog& _catalog;
};

// Asks its validators in turn, and reports the verdict on a unit the first time and whenever it changes.
class AdFormatValidationService : public Object
{
public:
    AdFormatValidationService(AdEventReporter& eventReporter, std::vector<IAdConfigurationValidator*> validators);

    void Initialize(const AdSettings& settings);
    // If a validator throws, the unit counts as invalid; only a cancellation is passed on.
    Task<AdUnitValidationReport> Validate(AdFormatConfiguration configuration);

private:
    AdEventReporter& _eventReporter;
    std::vector<IAdConfigurationValidator*> _validators;
    std::map<std::pair<std::string, AdFormat>, std::pair<bool, std::string>> _reported;
};
