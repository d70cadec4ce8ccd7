#pragma once

#include "base/container/Container.h"
#include "base/errors/Errors.h"
#include "base/json/Json.h"

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

// The functions that journeys can call. A feature adds its own with a line each:
//
//     functions.Add("coins", [](PlayerSettings& player) -> int { return player.CoinsCount; });
//     functions.Add("swipe", [](JourneyPlayer& player, Wheel& wheel, std::string word) { … });
//
// Parameters that are references are services of the running game, looked up at each call. Values come from the script,
// and the last ones may be optional.
class JourneyFunctions
{
public:
    using BoundFunction = std::function<Json(Container& services, const std::vector<Json>& arguments)>;

    // A later function replaces an earlier one of the same name.
    template <class Function>
    void Add(const std::string& name, Function function)
    {
        _functions[name] = Bind(std::move(function), &Function::operator());
    }

    const std::map<std::string, BoundFunction>& All() const { return _functions; }

    // Teaches "dismiss" the free way out of a screen: it taps this node whenever a finger can reach it. Ways are tried
    // in the order in which they were added, all before the close button of a dialog.
    //
    //     functions.AddWayOut("RewardScreen/CollectButton");
    void AddWayOut(std::string path);
    // For a screen where one tap is not enough: a function that is called in every frame once its services exist.
    // It does whatever is possible at that moment, and returns whether its screen is there.
    template <class Function>
        requires std::is_class_v<Function> && requires { &Function::operator(); }
    void AddWayOut(Function function)
    {
        _waysOut.push_back(Bind(std::move(function), &Function::operator()));
    }
    const std::vector<BoundFunction>& WaysOut() const { return _waysOut; }

private:
    template <class Function, class Result, class... Parameters>
    static BoundFunction Bind(Function function, Result (Function::*)(Parameters...) const)
    {
        return [function](Container& services, const std::vector<Json>& arguments)
        {
            size_t next = 0;
            // Braces guarantee that the arguments are read in order.
            std::tuple<Argument<Parameters>...> values{Argument<Parameters>(services, arguments, next)...};
            const auto call = [&](auto&... value) -> Result { return function(value.Get()...); };
            if constexpr (std::is_void_v<Result>)
            {
                std::apply(call, values);
                return Json();
            }
            else
                return ToJson(std::apply(call, values));
        };
    }

    // A value from the script.
    template <class T>
    struct Argument
    {
        Argument(Container&, const std::vector<Json>& arguments, size_t& next)
            : Value(Read(next < arguments.size() ? arguments[next] : Json(), std::type_identity<T>()))
        {
            ++next;
        }
        T&& Get() { return std::move(Value); }
        T Value;
    };

    template <class T>
    struct Argument<T&>
    {
        Argument(Container& services, const std::vector<Json>&, size_t&) : Service(services.Get<T>()) {}
        T& Get() const { return Service; }
        T& Service;
    };

    static bool Read(const Json& value, std::type_identity<bool>) { return !value.IsNull() && value != Json(false); }
    static int Read(const Json& value, std::type_identity<int>) { return value.AsInt(); }
    static double Read(const Json& value, std::type_identity<double>) { return value.AsDouble(); }
    static std::string Read(const Json& value, std::type_identity<std::string>)
    {
        return value.IsNumber() ? value.NumberText() : value.AsText();
    }
    static Json Read(const Json& value, std::type_identity<Json>) { return value; }
    template <class T>
    static std::optional<T> Read(const Json& value, std::type_identity<std::optional<T>>)
    {
        return value.IsNull() ? std::nullopt : std::optional<T>(Read(value, std::type_identity<T>()));
    }

    template <class T>
    static Json ToJson(const T& value)
    {
        if constexpr (std::is_floating_point_v<T>)
            return Json(double(value));
        else
            return Json(value);
    }
    template <class T>
    static Json ToJson(const std::optional<T>& value)
    {
        return value ? ToJson(*value) : Json();
    }
    template <class T>
    static Json ToJson(const std::vector<T>& values)
    {
        Json list = Json::Array();
        for (const T& value : values)
            list.Add(ToJson(value));
        return list;
    }

    std::map<std::string, BoundFunction> _functions;
    std::vector<BoundFunction> _waysOut;
};
