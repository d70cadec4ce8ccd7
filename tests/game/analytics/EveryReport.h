#pragma once

#include <functional>

class AppAnalytics;
class LevelInfo;

// Makes a report of which the log does not tell all, and notes what the services get.
using WithServices = std::function<void(const std::function<void()>& report)>;

// Together they call each named report once. A number is its place among the arguments, a text its parameter's name.
void MakeReportsOfPlay(AppAnalytics& analytics, const LevelInfo& level, const WithServices& withServices);
void MakeReportsAroundPlay(AppAnalytics& analytics, const LevelInfo& level, const WithServices& withServices);
