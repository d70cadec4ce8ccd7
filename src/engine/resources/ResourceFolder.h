#pragma once

#include <filesystem>

// The folder with everything that the build prepared for the game: pictures, texts, sounds, fonts.
// It lies beside the running program, so that the game and its tests find it from anywhere.
std::filesystem::path ResourceFolder();
