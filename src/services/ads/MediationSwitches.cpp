#include "services/ads/MediationSwitches.h"

#include "base/json/Json.h"
#include "base/text/Letters.h"

namespace
{
template <class T>
T SwitchEntry(const std::map<std::string, T>& entries, MediationFormat format, const std::string& adUnit, T otherwise)
{
    for (const std::string& key : {adUnit, SwitchName(format)})
        if (const auto entry = entries.find(key); entry != entries.end())
            return entry->second;
    return otherwise;
}

// An empty table from a script arrives as an empty list.
template <class T>
void ChangeSwitchEntries(std::map<std::string, T>& entries, const Json& table)
{
    if (table.IsArray() && table.Items().empty())
        return;
    for (const JsonMember& member : table.Members())
        entries[member.Name] = T(member.Value.AsDouble());
}

std::set<std::string> ReadEventNames(const Json& list)
{
    std::set<std::string> names;
    if (!list.IsObject() || !list.Members().empty())
        for (const Json& name : list.Items())
            names.insert(name.AsText());
    return names;
}

AdViewer ReadViewer(const std::string& name)
{
    if (name != "hand" && name != "watch" && name != "skip")
        throw FormatError("\"" + name + "\" is no viewer");
    return name == "hand" ? AdViewer::Hand : name == "watch" ? AdViewer::Watch : AdViewer::Skip;
}
}

void MediationSwitches::Change(const Json& switches)
{
    if (!switches.IsObject())
        return;
    for (const auto& [name, value] : switches.Members())
    {
        if (name == "viewer")
            Viewer = ReadViewer(value.AsText());
        else if (name == "fill")
            ChangeSwitchEntries(Fill, value);
        else if (name == "error")
            ChangeSwitchEntries(Error, value);
        else if (name == "price")
            ChangeSwitchEntries(Price, value);
        else if (name == "lose")
            Lose = ReadEventNames(value);
        else if (name == "twice")
            Twice = ReadEventNames(value);
        else if (name == "late")
        {
            Late.clear();
            ChangeSwitchEntries(Late, value);
        }
        else if (name == "showFails")
            ShowFails = value.AsBool();
        else if (name == "startFails")
            StartFails = value.AsBool();
        else if (name == "expire")
            Expire = value.AsDouble();
        // "catalog" is not a switch. It sets up the stand-in for the server that lists the ad units.
        else if (name != "catalog")
            throw FormatError("the mediation has no switch \"" + name + "\"");
    }
}

double MediationSwitches::FillOf(MediationFormat format, const std::string& adUnit) const
{
    return SwitchEntry(Fill, format, adUnit, 1.);
}

int MediationSwitches::ErrorOf(MediationFormat format, const std::string& adUnit) const
{
    return SwitchEntry(Error, format, adUnit, 0);
}

double MediationSwitches::PriceOf(MediationFormat format, const std::string& adUnit) const
{
    return SwitchEntry(Price, format, adUnit, 0.);
}

std::string SwitchName(MediationFormat format)
{
    return ToLower(EnumName(format));
}
