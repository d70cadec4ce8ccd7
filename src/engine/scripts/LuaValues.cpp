#include "engine/scripts/LuaValues.h"

#include "base/errors/Errors.h"

#include <lua.hpp>

void PushJson(lua_State* state, const Json& value)
{
    luaL_checkstack(state, 4, "too many tables in each other");
    switch (value.GetKind())
    {
    case Json::Kind::Null:
        return lua_pushnil(state);
    case Json::Kind::Bool:
        return lua_pushboolean(state, value.AsBool());
    case Json::Kind::Number:
        if (lua_stringtonumber(state, value.NumberText().c_str()) == 0)
            lua_pushnil(state);
        return;
    case Json::Kind::Text:
        lua_pushlstring(state, value.AsText().data(), value.AsText().size());
        return;
    case Json::Kind::Array:
        lua_createtable(state, int(value.Items().size()), 0);
        for (size_t i = 0; i < value.Items().size(); ++i)
        {
            PushJson(state, value.Items()[i]);
            lua_rawseti(state, -2, lua_Integer(i + 1));
        }
        return;
    case Json::Kind::Object:
        lua_createtable(state, 0, int(value.Members().size()));
        for (const JsonMember& member : value.Members())
        {
            lua_pushlstring(state, member.Name.data(), member.Name.size());
            PushJson(state, member.Value);
            lua_rawset(state, -3);
        }
        return;
    }
}

namespace
{
Json ReadTable(lua_State* state, int index)
{
    // A table may even hold itself.
    constexpr int deepest = 400;
    if (lua_gettop(state) > deepest || !lua_checkstack(state, 3))
        throw FormatError("too many tables in each other");
    const auto count = lua_rawlen(state, index);
    Json list = Json::Array();
    for (lua_Unsigned i = 1; i <= count; ++i)
    {
        lua_rawgeti(state, index, lua_Integer(i));
        list.Add(ReadJson(state, -1));
        lua_pop(state, 1);
    }
    if (count > 0)
        return list;
    Json object = Json::Object();
    for (lua_pushnil(state); lua_next(state, index); lua_pop(state, 1))
        if (lua_type(state, -2) == LUA_TSTRING)
            object.Set(lua_tostring(state, -2), ReadJson(state, -1));
    return object;
}
}

Json ReadJson(lua_State* state, int index)
{
    index = lua_absindex(state, index);
    switch (lua_type(state, index))
    {
    case LUA_TBOOLEAN:
        return Json(lua_toboolean(state, index) != 0);
    case LUA_TNUMBER:
        return lua_isinteger(state, index) ? Json(int64_t(lua_tointeger(state, index)))
                                           : Json(double(lua_tonumber(state, index)));
    case LUA_TSTRING:
    {
        size_t length = 0;
        const char* text = lua_tolstring(state, index, &length);
        return Json(std::string(text, length));
    }
    case LUA_TTABLE:
        return ReadTable(state, index);
    default:
        return {};
    }
}
