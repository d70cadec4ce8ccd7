#pragma once

#include "base/json/Archive.h"

constexpr std::string_view EarlyTestTag = "[EarlyTest]";

// Who takes part in an experiment.
struct EarlyTestConditions
{
    std::string Platform;
    std::optional<bool> NewInstall;
    // A condition such as ">=5.25".
    std::string AppVersion;
    std::optional<bool> IsDevBuild;

    void Fields(Archive& a)
    {
        a("platform", Platform);
        a("new_install", NewInstall);
        a("app_version", AppVersion);
        a("is_dev_build", IsDevBuild);
    }
};

// An experiment that gives a group of players other built-in values.
struct EarlyTestExperiment
{
    std::string Id;
    bool Enabled = false;
    // How many of 100 players take part; every second one of them gets the new values.
    int EligibleUsers = 0;
    std::optional<EarlyTestConditions> Conditions;
    // New built-in values by key.
    Json Configs;
    // The analytics property that reports the player's group, and its value for each of the two groups.
    std::string Keyword;
    std::string KeywordBase;
    std::string KeywordTest;
    // Puts everybody into one group without a roll of the dice; true is the group with the new values.
    std::optional<bool> ForceTestGroup;

    void Fields(Archive& a)
    {
        a("id", Id);
        a("enabled", Enabled);
        a("eligible_users", EligibleUsers);
        a("conditions", Conditions);
        a("configs", Configs);
        a("keyword", Keyword);
        a("keyword_base", KeywordBase);
        a("keyword_test", KeywordTest);
        a("force_test_group", ForceTestGroup);
    }
};

struct EarlyTestConfig
{
    std::vector<EarlyTestExperiment> Experiments;

    void Fields(Archive& a) { a("experiments", Experiments); }
};
