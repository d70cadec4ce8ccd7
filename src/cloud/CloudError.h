#pragma once

#include "base/enums/Enum.h"

#include <stdexcept>
#include <string>

ENUM(CloudErrorCode, Unavailable, BadRequest, SignedOut, Denied, NotFound, TooLarge, NameTaken, WrongPhrase, TooMany)

// Thrown by the cloud and its clients when something could not be done. Its text is one plain sentence.
struct CloudError : std::runtime_error
{
    CloudError(CloudErrorCode code, const std::string& reason) : std::runtime_error(reason), Code(code) {}

    CloudErrorCode Code;
};
