#pragma once

#include "ads/AdFormat.h"

#include <optional>

class Archive;

// One page of the catalogue service's answer.

struct AdUnitInfoDTO
{
    std::string AdUnitId;
    std::string AdFormat;
    std::string Name;
    bool HasActiveExperiment = false;
    bool Disabled = false;
    std::string PackageName;
    std::string Platform;

    void Fields(Archive& a);
    // "Unknown" for a name that the library does not know.
    ::AdFormat GetFormat() const;
};

struct AdUnitListPaginationDTO
{
    int32_t Total = 0;
    int32_t Limit = 0;
    int32_t Offset = 0;
    bool HasMore = false;

    void Fields(Archive& a);
};

struct AdUnitListResponseDTO
{
    std::optional<std::vector<std::optional<AdUnitInfoDTO>>> Items;
    std::optional<AdUnitListPaginationDTO> Pagination;

    void Fields(Archive& a);
    bool HasMore() const { return Pagination && Pagination->HasMore; }
};

struct AdUnitListEnvelopeDTO
{
    int32_t StatusCode = 0;
    std::optional<AdUnitListResponseDTO> Data;

    void Fields(Archive& a);
};

namespace AdUnitListResponseParser
{
// Returns a page only if it has a list of items; otherwise nothing, and `error` says why.
std::optional<AdUnitListResponseDTO> TryParse(std::string_view json, std::string& error);
std::vector<AdUnitInfoDTO> EnabledItems(const AdUnitListResponseDTO& response);
}
