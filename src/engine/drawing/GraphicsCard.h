#pragma once

#include <filesystem>

// Whether there is a graphics card that can draw. Does not ask OpenGL: without a card, that would load a driver for the
// processor, which takes longer than the rest of the start. The folder is the system's root.
bool HasGraphicsCard(const std::filesystem::path& root = "/");
