#pragma once

#include <filesystem>

// Whether there is a card that draws, without asking OpenGL: where there is none, that would load a driver for the
// processor, which takes longer than all else at the start. The folder is the system's root.
bool HasGraphicsCard(const std::filesystem::path& root = "/");
