#pragma once

#include "base/files/TemporaryFolder.h"
