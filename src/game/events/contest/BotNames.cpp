#include "game/events/contest/BotNames.h"

#include "base/random/Random.h"
#include "base/text/Split.h"
#include "engine/resources/TextResources.h"

std::string BotNamesGeneratorRandom::GenerateName()
{
    return _names.at(size_t(_random.Range(0, int(_names.size()))));
}

std::unique_ptr<IBotNamesGenerator> BotNamesProviderResourceFiles::CreateGenerator(const std::string& locale)
{
    static const std::string files[]{"en_de_it_fr", "es_pt", "ru_uk"};
    const auto file =
        std::ranges::find_if(files, [&](const std::string& name) { return name.find(locale) != std::string::npos; });

    std::vector<std::string> names;
    const std::string path = "Texts/RegattaBotNames/" + (file == std::end(files) ? files[0] : *file);
    for (const std::string& line : Split(_resources.LoadText(path), "\n"))
        names.emplace_back(Trim(line));
    return std::make_unique<BotNamesGeneratorRandom>(std::move(names), _random);
}
