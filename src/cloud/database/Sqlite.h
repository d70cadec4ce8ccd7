#pragma once

#include "cloud/database/IDatabase.h"

#include <filesystem>
#include <memory>

// A database in one file that only its owner may read, or in memory when the path is empty. Use it on one thread only.
std::unique_ptr<Cloud::IDatabase> OpenSqlite(
    const std::filesystem::path& file, Cloud::MissingTables missing = Cloud::MissingTables::Make);
