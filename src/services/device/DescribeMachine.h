#pragma once

#include <string>
#include <string_view>

class Device;

// Fills in what Linux tells about model, processor, memory and itself.
void DescribeMachine(Device& device);

// Adds the screen and what draws on it, once a window is open.
void DescribeScreen(Device& device);

// "de_DE.UTF-8" gives "DE", "C" nothing.
std::string RegionOfLocale(std::string_view locale);
