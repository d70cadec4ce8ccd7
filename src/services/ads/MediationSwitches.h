#pragma once

#include "base/objects/Object.h"
#include "services/ads/MediationRecords.h"

#include <set>

class Json;

// Who sits in front of a full-screen advertisement.
enum class AdViewer
{
    // It stays open until somebody closes it.
    Hand,
    // Its time passes and it is closed, all in the frame of its show.
    Watch,
    // The same, but a video is closed after three seconds.
    Skip,
};

// How the local mediation behaves. As they come, everything works; tests and journeys change them at any time, and
// they outlive a run of the game.
class MediationSwitches : public Object
{
public:
    // Sets the switches that the document names, by the names of these members with a small first letter.
    void Change(const Json& switches);

    AdViewer Viewer = AdViewer::Hand;

    // By "rewarded", "interstitial" and "banner", or by the id of a unit, whose entry wins.
    // The chance that a load finds an advertisement; 1 without an entry.
    std::map<std::string, double> Fill;
    // Every load fails with this code, unless it is 0.
    std::map<std::string, int> Error;
    std::map<std::string, double> Price;

    // Events that never come, come twice, or come so many seconds of real time late: "initialized", "loaded", "failed",
    // "displayFailed", "revenue", "clicked", "reward", "hidden".
    std::set<std::string> Lose;
    std::set<std::string> Twice;
    std::map<std::string, double> Late;

    bool ShowFails = false;
    bool StartFails = false;
    // A ready advertisement is replaced after so many seconds; 0 is never.
    double Expire = 0;

    // For scripts that do not wait: loads answer in the next frame.
    bool AreLoadsInstant = false;
    // No video loads, and one that is ready counts as gone.
    bool AreVideosWithheld = false;

    double FillOf(MediationFormat format, const std::string& adUnit) const;
    int ErrorOf(MediationFormat format, const std::string& adUnit) const;
    double PriceOf(MediationFormat format, const std::string& adUnit) const;
};

// "rewarded", "interstitial", "banner" or "appopen".
std::string SwitchName(MediationFormat format);
