#include "kit/config/experiments/ExperimentConfigs.h"

#include "base/log/Dbg.h"
#include "kit/config/RCConsts.h"

namespace
{
void LogExperiment(const std::string& message)
{
    Dbg::Log(EarlyTestTag, message);
}

// The new value in the form of the old one; an error when it has no such form.
RemoteValue ToRemoteValue(const Json& value, const RemoteValue& current)
{
    if (std::holds_alternative<std::string>(current))
        return value.IsText() ? value.AsText() : value.Write();

    // A number or flag may be written as a text.
    const Json plain = value.IsText() ? Json::Parse(value.AsText()) : value;
    if (std::holds_alternative<int64_t>(current))
        return plain.AsInt64();
    if (std::holds_alternative<double>(current))
        return plain.AsDouble();
    return plain.IsNumber() ? plain.AsDouble() != 0 : plain.AsBool();
}
}

void ApplyExperimentConfigs(const EarlyTestExperiment& experiment, RCConsts& consts)
{
    const std::string about = "Experiment '" + experiment.Id + "': ";
    if (!experiment.Configs.IsObject() || experiment.Configs.Members().empty())
        return LogExperiment(about + "configs is empty, nothing replaced");
    for (const auto& [key, value] : experiment.Configs.Members())
    {
        const RemoteValue* current = consts.TryGetDefaultJson(key);
        if (key.empty())
            LogExperiment(about + "empty config key, skipped");
        else if (!current)
            LogExperiment(about + "config '" + key + "' not found in RCConsts defaults, skipped");
        else if (value.IsNull())
            LogExperiment(about + "config '" + key + "' body is null, skipped");
        else
        {
            try
            {
                const RemoteValue replacement = ToRemoteValue(value, *current);
                consts.SetDefaultJson(key, replacement);
                LogExperiment(
                    "Experiment '" + experiment.Id + "' applied: " + key + " = " + RemoteValueText(replacement));
            }
            catch (const FormatError& error)
            {
                Dbg::LogWarning(EarlyTestTag, about + "config '" + key + "' stays as it is: " + error.what());
            }
        }
    }
}
