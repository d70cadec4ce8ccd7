#pragma once

#include "game/app/composition/Composition.h"
