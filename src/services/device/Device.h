#pragma once

#include "base/objects/Object.h"

#include <string>
#include <vector>

enum class RingerMode
{
    Unknown = 0,
    Normal = 1,
    Vibrate = 2,
    Silent = 3
};

// What is known about the machine and the installation. The program fills it in at the start, but some of it changes
// later, so always read the current value.
class Device : public Object
{
public:
    bool IsDevelopment = false;
    std::string ApplicationIdentifier = "org.tessarinecove.game";
    int VersionCode = 1;
    // The store that installed the game; empty when there was none.
    std::string Installer;
    // The only platform that configuration documents and conditions know.
    std::string Platform = "android";
    int ApiLevel = 29;

    // A tag such as "pt-BR".
    std::string Language = "en";
    // The country of the system's locale, such as "BR"; empty when it names none.
    std::string Region;

    // "WIFI", "4G", …; "-" without a network.
    std::string NetworkClass = "WIFI";
    std::vector<std::string> NetworkInterfaces = {"lo", "wlan0"};
    bool IsConnected = true;
    bool IsAirplaneMode = false;

    int MusicVolume = 15;
    int MaxMusicVolume = 15;
    RingerMode Ringer = RingerMode::Normal;

    // Each is empty or 0 when unknown. Memory is counted in megabytes, the screen in pixels.
    std::string Model;
    std::string GraphicsName;
    std::string ProcessorType;
    std::string OperatingSystem;
    int SystemMemorySize = 0;
    int GraphicsMemorySize = 0;
    int ScreenWidth = 0;
    int ScreenHeight = 0;
    int RefreshRate = 0;
    float DotsPerInch = 0;
};
