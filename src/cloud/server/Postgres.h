#pragma once

#include "cloud/database/IDatabase.h"

#include <memory>

// A database that several servers share: "postgresql://…". It is part of the server's folder, so that the game does not
// load its library.
std::unique_ptr<Cloud::IDatabase> OpenPostgres(
    const std::string& address, Cloud::MissingTables missing = Cloud::MissingTables::Make);
