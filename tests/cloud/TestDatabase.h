#pragma once

#include "base/files/UserFolders.h"
#include "base/random/Guid.h"
#include "cloud/server/Postgres.h"

// The address of an empty schema in the database that ./test has started. Empty when there is none.
inline std::string NewPostgresSchema(const std::string& server = EnvironmentValue("TESSARINE_TEST_DATABASE"))
{
    if (server.empty())
        return "";
    const std::string schema = "test_" + NewPlainGuid();
    OpenPostgres(server)->RunSchemaStatement("CREATE SCHEMA " + schema);
    return server + "?options=-csearch_path%3D" + schema;
}
