#include "cloud/documents/DocumentPath.h"

#include "base/text/Split.h"
#include "cloud/CloudNames.h"
#include "cloud/tournament/Weeks.h"

#include <algorithm>

namespace Cloud
{
namespace
{
constexpr size_t MaxPathNames = 12;
constexpr std::string_view ReservedNames[] = {"!roster", "!all_time", "!global", "!Settings", "!Meta"};

// In a pattern, "*" stands for any valid name, and "level_*" for one that begins with "level_".
constexpr std::pair<std::string_view, DocumentKind> Patterns[] = {
    {"config/values", DocumentKind::Configuration},
    {"users/*", DocumentKind::Save},
    {"teams/*", DocumentKind::Team},
    {"teams_test/*", DocumentKind::Team},
    {"teams/!roster", DocumentKind::Roster},
    {"leaderboard/*/rosters/*", DocumentKind::Roster},
    {"leaderboard/*/rosters/!global", DocumentKind::Roster},
    {"leaderboard/!all_time/rosters/*", DocumentKind::Roster},
    {"leaderboard/!all_time/rosters/!global", DocumentKind::Roster},
    {"passed_levels/*/levels/level_*/counters/counter_*", DocumentKind::PassedLevels},
    {"tree/*/!Settings", DocumentKind::TournamentSettings},
    {"tree/*/*/!Meta", DocumentKind::WeekMeta},
    {"tree/*/*/Rooms/*/*", DocumentKind::TournamentRoom},
    {"tree/*/*/Users/*", DocumentKind::TournamentUser},
};

bool NameFits(const std::string& name, std::string_view pattern)
{
    if (!pattern.ends_with('*'))
        return name == pattern;
    return name[0] != '!' && name.starts_with(pattern.substr(0, pattern.size() - 1));
}

DocumentKind KindOf(const std::vector<std::string>& names)
{
    for (const auto& [pattern, kind] : Patterns)
        if (pattern.starts_with(names[0]) && std::ranges::equal(names, Split(pattern, "/"), NameFits))
            return kind;
    return DocumentKind::Unknown;
}

bool IsGoodName(const std::string& name)
{
    return IsValidPathName(name) || std::ranges::find(ReservedNames, name) != std::end(ReservedNames);
}
}

DocumentPath::DocumentPath(std::string text) : Text(std::move(text))
{
    // Longer paths are not split: with a million names, that would take longer than the rest of the request.
    if (size_t(std::ranges::count(Text, '/')) < MaxPathNames)
        Names = Split(Text, "/");
    if (Names.empty() || !std::ranges::all_of(Names, IsGoodName))
        Refuse(CloudErrorCode::BadRequest, "The path holds a name that may not stand in one.");
    Kind = KindOf(Names);
}

bool MayRead(Transaction& transaction, const Caller& caller, const DocumentPath& path)
{
    if (path.Kind == DocumentKind::Configuration)
        return true;
    RequireSession(caller);
    if (path.Kind == DocumentKind::Unknown || (path.Names[0] == "tree" && path.Names[1] != TournamentRoot(transaction)))
        return false;
    if (path.Kind == DocumentKind::Save)
        return caller.HasAccount() && path.Names[1] == caller.UserId;
    return path.Kind != DocumentKind::TournamentUser || MayActFor(transaction, caller, path.Names.back());
}
}
