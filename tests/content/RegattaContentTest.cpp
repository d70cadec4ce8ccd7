#include "base/text/Letters.h"
#include "game/events/contest/BotNames.h"
#include "game/play/PlayFixture.h"

using RegattaContentTest = PlayFixture;

TEST_F(RegattaContentTest, EveryLanguageHasNicknames)
{
    for (const char* locale : {"en", "de", "fr", "it", "es", "pt", "ru", "uk", "xx"})
    {
        const auto generator = Get<IBotNamesProvider>().CreateGenerator(locale);
        std::set<std::string> names;
        for (int i = 0; i < 5000; ++i)
            names.insert(generator->GenerateName());
        EXPECT_EQ(names.size(), 200u) << locale;
        for (const std::string& name : names)
            EXPECT_TRUE(!name.empty() && CountCharacters(name) <= 14) << name;
    }
}
