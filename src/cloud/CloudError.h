#pragma once

#include "base/enums/Enum.h"

#include <stdexcept>
#include <string>

ENUM(CloudErrorCode, Unavailable, BadRequest, SignedOut, Denied, NotFound, TooLarge, NameTaken, WrongPhrase, TooMany)

// Why the cloud has not done something, with one plain sentence. On both sides everything fails with it.
struct CloudError : std::runtime_error
{
    CloudError(CloudErrorCode code, const std::string& reason) : std::runtime_error(reason), Code(code) {}

    CloudErrorCode Code;
};
