#pragma once

#include "game/levels/unlocking/UnLockElementType.h"
#include "game/screens/navigation/NavBarMenuElementType.h"
#include "kit/config/gates/SoftLaunchMechanicType.h"

#include <array>

// What a tab and its page look like.
struct NavBarTab
{
    NavBarMenuElementType Type;
    const char* Icon;
    // Also the title of the page.
    const char* Name;
    // The tab is there only while this mechanic is on.
    SoftLaunchMechanicType Gate = SoftLaunchMechanicType::None;

    // The feature that unlocks the page, the text shown until then, and the page's name in reports.
    UnLockElementType Element = UnLockElementType::Tournament;
    const char* LockedMessage = "NavBar.Locked.Message";
    const char* AnalyticsSource = "";
};

// From left to right.
constexpr std::array NavBarTabs{
    NavBarTab{
        .Type = NavBarMenuElementType::Leaderboard,
        .Icon = "icons/crown",
        .Name = "NavBar.Leaderboard",
        .Gate = SoftLaunchMechanicType::Leaderboard,
        .Element = UnLockElementType::Leaderboard,
        .AnalyticsSource = "leaderboard"},
    NavBarTab{
        .Type = NavBarMenuElementType::Tournament,
        .Icon = "icons/trophy",
        .Name = "NavBar.Tournament",
        .Gate = SoftLaunchMechanicType::Tournament,
        .Element = UnLockElementType::Tournament,
        .AnalyticsSource = "tournament"},
    NavBarTab{
        .Type = NavBarMenuElementType::Aquariums,
        .Icon = "icons/aquarium",
        .Name = "NavBar.Aquariums",
        .Element = UnLockElementType::Aquarium,
        .LockedMessage = "Aquarium.Locked.Message",
        .AnalyticsSource = "aquarium"},
    NavBarTab{.Type = NavBarMenuElementType::Main, .Icon = "icons/cove", .Name = "NavBar.Main"},
    NavBarTab{
        .Type = NavBarMenuElementType::Ruvuvovod,
        .Icon = "icons/calendar",
        .Name = "NavBar.Ruvuvovod",
        .Element = UnLockElementType::Ruvuvovod,
        .AnalyticsSource = "ruvuvovod"},
    NavBarTab{
        .Type = NavBarMenuElementType::Dive,
        .Icon = "icons/dive",
        .Name = "NavBar.Dive",
        .Gate = SoftLaunchMechanicType::Crossword,
        .Element = UnLockElementType::DepthSecrets,
        .AnalyticsSource = "depth"},
};
