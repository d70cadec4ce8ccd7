#pragma once

#include "base/json/Json.h"

struct lua_State;

// Pushes a value onto the stack. Lists are counted from 1. An error of the interpreter leaves this function without
// running destructors.
void PushJson(lua_State* state, const Json& value);

// The value at a place of the stack. A table with a first item is a list; a function is null.
Json ReadJson(lua_State* state, int index);
