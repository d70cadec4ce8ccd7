#include "ads/catalog/AdFormatValidationService.h"

#include "ads/catalog/AdUnitCatalog.h"
#include "ads/events/AdEventReporter.h"
#include "ads/events/AdPayloads.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

namespace
{
std::pair<std::string, AdFormat> UnitKey(const std::string& adUnit, AdFormat format)
{
    return {ToLower(Trim(adUnit)), format};
}
}

AdFormatConfiguration AdUnitValidationTarget(const std::string& adUnit, AdFormat format)
{
    return {format, AdUnitConfiguration{.AdUnit = ToLower(Trim(adUnit))}};
}

void DefaultAdUnitWhitelistValidator::Initialize(const AdSettings& settings)
{
    _whitelist.clear();
    if (!settings.DefaultConfig)
        return;
    for (const AdFormat format : {AdFormat::Inter, AdFormat::Reward, AdFormat::Banner})
        for (const std::string& adUnit : settings.DefaultConfig->GetAdUnitList(format))
            _whitelist.insert(UnitKey(adUnit, format));
}

Task<AdUnitValidationReport> DefaultAdUnitWhitelistValidator::Validate(AdFormatConfiguration configuration)
{
    const bool isListed = _whitelist.contains(UnitKey(configuration.AdUnit(), configuration.Format));
    co_return isListed ? AdUnitValidationReport::SkipRemaining() : AdUnitValidationReport::Valid();
}

Task<AdUnitValidationReport> AdUnitExternalValidator::Validate(AdFormatConfiguration configuration)
{
    using Report = AdUnitValidationReport;
    const std::optional<AdUnitCatalogItem> item = co_await _catalog.TryGetAdUnit(configuration.AdUnit());
    if (_catalog.State() == AdUnitCatalogState::Failed)
        co_return Report::Valid(_catalog.IsLastSyncEmpty() ? "catalog_empty" : "catalog_failed");
    if (item)
        co_return item->Format == configuration.Format ? Report::Valid() : Report::NotValid("Invalid format");
    if (_catalog.IsSyncedWithServer())
        co_return Report::NotValid("Ad Unit not found");
    co_return Report::Valid(_catalog.IsLastSyncEmpty() ? "catalog_empty" : "catalog_not_synced");
}

AdFormatValidationService::AdFormatValidationService(
    AdEventReporter& eventReporter, std::vector<IAdConfigurationValidator*> validators)
    : _eventReporter(eventReporter),
      _validators(std::move(validators))
{
}

void AdFormatValidationService::Initialize(const AdSettings& settings)
{
    for (IAdConfigurationValidator* validator : _validators)
        validator->Initialize(settings);
}

Task<AdUnitValidationReport> AdFormatValidationService::Validate(AdFormatConfiguration configuration)
{
    AdUnitValidationReport report;
    for (IAdConfigurationValidator* validator : _validators)
    {
        try
        {
            report = co_await validator->Validate(configuration);
        }
        catch (const TaskCancelled&)
        {
            throw;
        }
        catch (const std::exception& error)
        {
            report = AdUnitValidationReport::NotValid(validator->Name() + " threw: " + error.what());
        }
        if (!report.IsValid || report.ShouldSkipRemaining)
            break;
    }

    const std::string adUnit(Trim(configuration.AdUnit()));
    const std::pair verdict(report.IsValid, report.Reason);
    const auto [last, isFirst] = _reported.emplace(UnitKey(adUnit, configuration.Format), verdict);
    if (isFirst || std::exchange(last->second, verdict) != verdict)
        _eventReporter.ReportValidated({adUnit, configuration.Format, report.IsValid, report.Reason});
    co_return report;
}
