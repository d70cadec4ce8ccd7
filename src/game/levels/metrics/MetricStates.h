#pragma once

#include "base/dates/DateTime.h"
#include "kit/player/state/StateContainer.h"

#include <string>
#include <vector>

// What is remembered about the player for the scripts that choose levels. Each record is a StateContainer.

struct MetricSessionResumeLastDateState
{
    static constexpr std::string_view Key = "metric_session_resume_last_date";
    DateTime ResumeLastDateUtc;
    void Fields(Archive& a) { a("ResumeLastDateUtc", ResumeLastDateUtc); }
};

struct MetricSessionPauseLastDateState
{
    static constexpr std::string_view Key = "metric_session_pause_last_date";
    DateTime PauseLastDateUtc;
    void Fields(Archive& a) { a("PauseLastDateUtc", PauseLastDateUtc); }
};

struct MetricSessionCountTotalState
{
    static constexpr std::string_view Key = "metric_session_count_total";
    int Count = 0;
    void Fields(Archive& a) { a("Count", Count); }
};

struct MetricLevelCountPerSessionState
{
    static constexpr std::string_view Key = "metric_level_count_per_session";
    int Count = 0;
    void Fields(Archive& a) { a("Count", Count); }
};

// Times of levels are whole seconds.
struct MetricLevelPlaytimeTotalState
{
    static constexpr std::string_view Key = "metric_level_playtime_total";
    int Playtime = 0;
    void Fields(Archive& a) { a("Playtime", Playtime); }
};

struct MetricLevelPlaytimesFirstState
{
    static constexpr std::string_view Key = "metric_level_playtimes_first";
    std::vector<int> Playtimes;
    void Fields(Archive& a) { a("Playtimes", Playtimes); }
};

struct MetricLevelPlaytimesLastState
{
    static constexpr std::string_view Key = "metric_level_playtimes_last";
    std::vector<int> Playtimes;
    void Fields(Archive& a) { a("Playtimes", Playtimes); }
};

struct MetricLevelWordsLastState
{
    static constexpr std::string_view Key = "metric_level_words_last";
    // One list for each level.
    std::vector<std::vector<std::string>> Words;
    void Fields(Archive& a) { a("Words", Words); }
};

struct MetricDayLastDateState
{
    static constexpr std::string_view Key = "metric_day_last_date";
    DateTime LastDate;
    void Fields(Archive& a) { a("LastDate", LastDate); }
};

struct MetricDayCountTotalState
{
    static constexpr std::string_view Key = "metric_day_count_total";
    int Count = 0;
    void Fields(Archive& a) { a("Count", Count); }
};

struct MetricDayMissedCountState
{
    static constexpr std::string_view Key = "metric_day_missed_count";
    int Count = 0;
    void Fields(Archive& a) { a("Count", Count); }
};

// What a thousand such advertisements would have earned.
struct MetricAdvertiseInterEcpmLastState
{
    static constexpr std::string_view Key = "metric_advertise_inter_ecpm_last";
    std::vector<double> Values;
    void Fields(Archive& a) { a("Values", Values); }
};

struct MetricAdvertiseRewardEcpmLastState
{
    static constexpr std::string_view Key = "metric_advertise_reward_ecpm_last";
    std::vector<double> Values;
    void Fields(Archive& a) { a("Values", Values); }
};
