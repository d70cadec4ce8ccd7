#include "kit/config/experiments/ExperimentConfigs.h"

#include "base/log/Dbg.h"
#include "kit/config/RCConsts.h"

namespace
{
void LogExperiment(const std::string& message)
{
    Dbg::Log(EarlyTestTag, message);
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
                const RemoteValue replacement = ReadRemoteValue(value, *current);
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
