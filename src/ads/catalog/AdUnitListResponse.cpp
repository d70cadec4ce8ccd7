#include "ads/catalog/AdUnitListResponse.h"

#include "base/json/Records.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

void AdUnitInfoDTO::Fields(Archive& a)
{
    a("id", AdUnitId);
    a("ad_format", AdFormat);
    a("name", Name);
    a("has_active_experiment", HasActiveExperiment);
    a("disabled", Disabled);
    a("package_name", PackageName);
    a("platform", Platform);
}

::AdFormat AdUnitInfoDTO::GetFormat() const
{
    const std::string name = ToLower(Trim(AdFormat));
    if (name == "inter" || name == "interstitial")
        return ::AdFormat::Inter;
    if (name == "reward" || name == "rewarded")
        return ::AdFormat::Reward;
    if (name == "app_open" || name == "appopen")
        return ::AdFormat::AppOpen;
    if (name == "banner")
        return ::AdFormat::Banner;
    return name == "mrec" ? ::AdFormat::MREC : ::AdFormat::Unknown;
}

void AdUnitListPaginationDTO::Fields(Archive& a)
{
    a("total", Total);
    a("limit", Limit);
    a("offset", Offset);
    a("has_more", HasMore);
}

void AdUnitListResponseDTO::Fields(Archive& a)
{
    a("items", Items);
    a("pagination", Pagination);
}

void AdUnitListEnvelopeDTO::Fields(Archive& a)
{
    a("status_code", StatusCode);
    a("data", Data);
}

std::optional<AdUnitListResponseDTO> AdUnitListResponseParser::TryParse(std::string_view json, std::string& error)
{
    if (Trim(json).empty())
    {
        error = "AdUnit catalog response is empty";
        return {};
    }
    try
    {
        const auto envelope = ReadRecord<AdUnitListEnvelopeDTO>(json);
        if (envelope.StatusCode != 0 && envelope.StatusCode != 200)
            error = "AdUnit catalog response status_code=" + std::to_string(envelope.StatusCode);
        else if (!envelope.Data || !envelope.Data->Items)
            error = "AdUnit catalog response is empty or invalid";
        else
            return envelope.Data;
    }
    catch (const FormatError& fault)
    {
        error = std::string("AdUnit catalog response is invalid: ") + fault.what();
    }
    return {};
}

std::vector<AdUnitInfoDTO> AdUnitListResponseParser::EnabledItems(const AdUnitListResponseDTO& response)
{
    std::vector<AdUnitInfoDTO> items;
    if (response.Items)
        for (const std::optional<AdUnitInfoDTO>& item : *response.Items)
            if (item && !item->Disabled)
                items.push_back(*item);
    return items;
}
