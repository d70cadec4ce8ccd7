#pragma once

#include "services/web/HttpClient.h"

#include <optional>

// Plays the server that lists the ad units of the game, page by page:
//
//     web.Handle(LocalAdCatalog::Address, LocalAdCatalog{.Key = "k", .PageSize = 3});
struct LocalAdCatalog
{
    static constexpr const char* Address = "https://ad-units.invalid/v1/ad-units";

    // Any other one is answered with 401.
    std::string Key;
    // Without a list: all that the local mediation knows. The last but one digit tells the format, as in those.
    std::optional<std::vector<std::string>> Units;
    size_t PageSize = 1000;

    HttpResponse operator()(const HttpRequest& request) const;
};
