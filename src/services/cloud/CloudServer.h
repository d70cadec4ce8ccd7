#pragma once

#include "base/events/Event.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

// The far side of the cloud, played inside the process: what it would answer, and how fast. It belongs to whoever plays
// the world, so it is still there when the game starts again.
class CloudServer : public Object
{
public:
    bool IsOnline = true;
    // Seconds until an answer; 0 is the next frame.
    double Delay = 0;
    // What the check at the start of the game says; 0 is good.
    int StartStatus = 0;
    std::string AnalyticsId = "local";
    // The next fetches are refused because there were too many.
    bool IsThrottled = false;

    // Documents and values of the remote configuration by key.
    const std::map<std::string, std::string>& Values() const { return _values; }
    void SetValue(std::string_view key, std::string text)
    {
        _values.insert_or_assign(std::string(key), std::move(text));
    }

    // Tells the running game that these values have changed.
    void PushUpdate(const std::vector<std::string>& keys) { Updated(keys); }
    Event<std::vector<std::string>> Updated;

private:
    std::map<std::string, std::string> _values;
};
