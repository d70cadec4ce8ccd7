#include "game/teams/crest/TeamsCrestConfig.h"

#include "kit/look/Colors.h"

const std::vector<std::string>& TeamsCrestConfig::ShapeSprites()
{
    static const std::vector<std::string> list{"crests/round",   "crests/shield",  "crests/pennant",
                                               "crests/scallop", "crests/hexagon", "crests/drop"};
    return list;
}

float TeamsCrestConfig::GetIconLift(int shapeId)
{
    return At(std::vector{0.f, 0.04f, 0.08f, 0.02f, 0.f, -0.1f}, shapeId);
}

const std::vector<std::string>& TeamsCrestConfig::FillSprites()
{
    static const std::vector<std::string> list{"crests/fill-plain",  "crests/fill-waves",    "crests/fill-stripes",
                                               "crests/fill-halves", "crests/fill-quarters", "crests/fill-rays",
                                               "crests/fill-dots",   "crests/fill-chevron"};
    return list;
}

const std::vector<std::string>& TeamsCrestConfig::IconSprites()
{
    static const std::vector<std::string> list{
        "crests/sign-lighthouse", "crests/sign-anchor", "crests/sign-fish",    "crests/sign-shell",
        "crests/sign-starfish",   "crests/sign-helm",   "crests/sign-whale",   "crests/sign-crab",
        "crests/sign-sail",       "crests/sign-sun",    "crests/sign-compass", "crests/sign-seahorse"};
    return list;
}

const std::vector<Color>& TeamsCrestConfig::ShapeColors()
{
    static const std::vector list{Colors::Ocean, Colors::Navy,      Colors::Lagoon, Colors::KelpDeep, Colors::Sun,
                                  Colors::Amber, Colors::CoralDeep, Colors::Berry,  Colors::Violet,   Colors::SandDeep};
    return list;
}

const std::vector<Color>& TeamsCrestConfig::FillColors()
{
    static const std::vector list{Colors::Path,    Colors::Deep,  Colors::Lagoon, Colors::Kelp,   Colors::Sun,
                                  Colors::SunDeep, Colors::Coral, Colors::Berry,  Colors::Violet, Colors::Sand};
    return list;
}

const std::vector<Color>& TeamsCrestConfig::IconColors()
{
    static const std::vector list{Colors::White, Colors::Ink,   Colors::Ocean, Colors::Lagoon, Colors::KelpDeep,
                                  Colors::Sun,   Colors::Coral, Colors::Berry, Colors::Violet, Colors::Sand};
    return list;
}
