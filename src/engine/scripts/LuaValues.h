#pragma once

#include "base/json/Json.h"

struct lua_State;

// Puts a value on the stack; lists are counted from 1. An error of the interpreter jumps out of it.
void PushJson(lua_State* state, const Json& value);

// The value at a place of the stack. A table with a first item is a list; a function is null.
Json ReadJson(lua_State* state, int index);
