#pragma once

#include <filesystem>
#include <string>
#include <string_view>

class Device;

// Fills in the region, the model, the processor, the memory and the operating system. The folder is the system's root.
void ReadMachineInfo(Device& device, const std::filesystem::path& root = "/");

// Fills in the screen and the graphics card. Call this once a window is open.
void ReadScreenInfo(Device& device);

// Returns "DE" for "de_DE.UTF-8", and an empty text for "C".
std::string RegionOfLocale(std::string_view locale);
