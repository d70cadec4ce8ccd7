#pragma once

#include "cloud/CloudOptions.h"

#include <filesystem>

// Throws an error with the reason when the file is missing.
std::string ReadPackaged(const std::filesystem::path& file);

// Options with the machine's clock and the documents that are packaged with the program in its resource folder.
CloudOptions PackagedCloudOptions(const std::filesystem::path& resources);
