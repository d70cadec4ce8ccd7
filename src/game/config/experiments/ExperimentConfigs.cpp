#include "game/config/experiments/ExperimentConfigs.h"

#include "base/log/Dbg.h"
#include "game/app/Consts.h"
#include "game/config/RCConsts.h"

namespace
{
void Log(const std::string& message)
{
    Dbg::Log(Consts::EarlyTestTag, message);
}

// The new value in the form of the old one. A value that has no such form is taken as it is.
RemoteValue ToRemoteValue(const Json& value, const RemoteValue& current)
{
    if (value.IsObject() || value.IsArray())
        return value.Write();
    if (value.IsText())
        return value.AsText();
    if (std::holds_alternative<std::string>(current))
        return value.Write();
    if (value.IsBool())
        return value.AsBool();
    if (std::holds_alternative<int64_t>(current))
    {
        try
        {
            return value.AsInt64();
        }
        catch (const FormatError& error)
        {
            Dbg::LogWarning(
                Consts::EarlyTestTag,
                "Can't convert '" + value.Write() + "' to Int32: " + error.what() + ". Raw value is used");
        }
    }
    return value.AsDouble();
}
}

void ApplyExperimentConfigs(const EarlyTestExperiment& experiment, RCConsts& consts)
{
    const std::string about = "Experiment '" + experiment.Id + "': ";
    if (!experiment.Configs.IsObject() || experiment.Configs.Members().empty())
        return Log(about + "configs is empty, nothing replaced");
    for (const auto& [key, value] : experiment.Configs.Members())
    {
        const RemoteValue* current = consts.TryGetDefaultJson(key);
        if (key.empty())
            Log(about + "empty config key, skipped");
        else if (!current)
            Log(about + "config '" + key + "' not found in RCConsts defaults, skipped");
        else if (value.IsNull())
            Log(about + "config '" + key + "' body is null, skipped");
        else
        {
            const RemoteValue replacement = ToRemoteValue(value, *current);
            consts.SetDefaultJson(key, replacement);
            Log("Experiment '" + experiment.Id + "' applied: " + key + " = " + RemoteValueText(replacement));
        }
    }
}
