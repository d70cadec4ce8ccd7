#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Json.h"

#include <string>

// The named values of an analytics event.
using EventParameters = OrderedMap<std::string, Json>;
