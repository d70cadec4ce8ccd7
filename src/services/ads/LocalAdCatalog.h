#pragma once

#include "services/web/HttpClient.h"

#include <optional>

// Stands in for the server that lists the game's ad units, page by page:
//
//     web.Handle(LocalAdCatalog::Address, LocalAdCatalog{.Key = "k", .PageSize = 3});
struct LocalAdCatalog
{
    static constexpr const char* Address = "https://ad-units.invalid/v1/ad-units";

    // Requests with any other key get status 401.
    std::string Key;
    // Without a value, all units that the local mediation knows. As in their ids, the second-to-last digit determines
    // the format.
    std::optional<std::vector<std::string>> Units;
    size_t PageSize = 1000;

    HttpResponse operator()(const HttpRequest& request) const;
};
