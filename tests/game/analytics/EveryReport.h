#pragma once

#include <functional>

class AppAnalytics;
class LevelInfo;

// Makes a report that the log does not show completely, and notes what the services receive.
using WithServices = std::function<void(const std::function<void()>& report)>;

// Together, these call every named report once. Each number is the position of its argument, each text the name of its
// parameter.
void MakeReportsOfPlay(AppAnalytics& analytics, const LevelInfo& level, const WithServices& withServices);
void MakeReportsAroundPlay(AppAnalytics& analytics, const LevelInfo& level, const WithServices& withServices);
