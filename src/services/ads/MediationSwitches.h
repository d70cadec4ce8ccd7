#pragma once

#include "base/objects/Object.h"
#include "services/ads/MediationRecords.h"

#include <set>

class Json;

// What the player does with an advertisement that covers the screen.
enum class AdViewer
{
    // The advertisement stays open until somebody closes it.
    Hand,
    // The advertisement plays to its end and closes in the same frame in which it opens.
    Watch,
    // Like Watch, but videos are closed after three seconds.
    Skip,
};

// How the local mediation behaves. By default, everything works. Tests and journeys can change the switches at any
// time, and the switches stay set when the game restarts.
class MediationSwitches : public Object
{
public:
    // Sets the switches that the document contains. Their names are those of the members below with a lowercase first
    // letter.
    void Change(const Json& switches);

    AdViewer Viewer = AdViewer::Hand;

    // The keys of these maps are "rewarded", "interstitial" and "banner", or the id of a unit, which takes precedence.
    // Fill is the chance that a load finds an advertisement, 1 by default.
    std::map<std::string, double> Fill;
    // Every load fails with this code, unless it is 0.
    std::map<std::string, int> Error;
    std::map<std::string, double> Price;

    // Events that never come, come twice, or come this many seconds of real time late: "initialized", "loaded",
    // "failed", "displayFailed", "revenue", "clicked", "reward", "hidden".
    std::set<std::string> Lose;
    std::set<std::string> Twice;
    std::map<std::string, double> Late;

    bool ShowFails = false;
    bool StartFails = false;
    // After how many seconds a loaded advertisement is replaced. 0 means never.
    double Expire = 0;

    // Interstitials and videos load by the next frame, for scripts that do not wait.
    bool AreLoadsInstant = false;
    // No video can be loaded, and one that is ready counts as missing.
    bool AreVideosWithheld = false;

    double FillOf(MediationFormat format, const std::string& adUnit) const;
    int ErrorOf(MediationFormat format, const std::string& adUnit) const;
    double PriceOf(MediationFormat format, const std::string& adUnit) const;
};

// "rewarded", "interstitial", "banner" or "appopen".
std::string SwitchName(MediationFormat format);
