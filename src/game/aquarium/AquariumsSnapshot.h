#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Archive.h"

#include <string>
#include <vector>

// The player's aquariums as the cloud keeps them.
struct AquariumsSnapshot
{
    int Shells = 0;
    int CurrentAquariumIndex = 0;
    int CurrentTargetIndex = 0;
    // The bought items of each aquarium, by the aquarium's name.
    OrderedMap<std::string, std::vector<std::string>> Aquariums;
    // The language that Shells belongs to, and the shells of all other languages. Earlier versions saved neither.
    std::string ShellsLanguage;
    OrderedMap<std::string, int> OtherShells;

    void Fields(Archive& a)
    {
        a("Shells", Shells);
        a("CurrentAquariumIndex", CurrentAquariumIndex);
        a("CurrentTargetIndex", CurrentTargetIndex);
        a("Aquariums", Aquariums);
        if (!a.IsReading() && ShellsLanguage.empty())
            return;
        a("ShellsLanguage", ShellsLanguage);
        a("OtherShells", OtherShells);
    }
};
