#include "engine/resources/TextResources.h"
#include "base/errors/Errors.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"

#include <gtest/gtest.h>

namespace
{
std::string Number(size_t number)
{
    return {char(number), char(number >> 8), char(number >> 16), char(number >> 24)};
}

// The file that the build would write for these names, sorted; each text is its name in brackets.
std::string Pack(const std::vector<std::string>& names)
{
    std::string head = "PACK" + Number(names.size());
    std::string body;
    const size_t start = head.size() + names.size() * 16;
    for (const std::string& name : names)
    {
        head += Number(start + body.size()) + Number(name.size());
        body += name + '\0';
        head += Number(start + body.size()) + Number(name.size() + 2);
        body += "[" + name + "]" + '\0';
    }
    return head + body;
}

class TextResourcesTest : public testing::Test
{
protected:
    std::filesystem::path Write(const std::string& pack) const
    {
        WriteWholeFile(_folder.Path() / "pack", pack);
        return _folder.Path() / "pack";
    }

    const TemporaryFolder _folder;
    TextResources _texts{Write(Pack({"Configs/a", "Configs/a-b", "Configs/a/x", "Configs/b", "Lua/b", "Lua/main"}))};
};
}

TEST_F(TextResourcesTest, FindsEveryShapeOfAName)
{
    for (const char* name : {"Lua/main", "Lua\\main", "Lua/main.lua", "/Lua/main"})
        EXPECT_EQ(_texts.LoadText(name), "[Lua/main]") << name;
    EXPECT_TRUE(_texts.Exists("Configs/a.json"));
    EXPECT_FALSE(_texts.Exists("Lua/mai"));
    EXPECT_FALSE(_texts.Exists("Zzz"));
    EXPECT_THROW(_texts.LoadText("Lua"), MissingKey);
    _texts.Set("Lua/main.lua", "new");
    EXPECT_EQ(_texts.LoadText("Lua/main"), "new");
}

TEST_F(TextResourcesTest, LoadsWhatLiesBelowTheAddresses)
{
    std::string loaded;
    const auto add = [&](const std::string& name, std::string_view text) { loaded += name + std::string(text) + " "; };
    _texts.LoadByAddresses({"Configs/a.json", "Configs/a/x.json", "Configs/none.json"}, add);
    EXPECT_EQ(loaded, "a[Configs/a] x[Configs/a/x] ");
    EXPECT_THROW(_texts.LoadByAddresses({"Configs", "Lua"}, add), ArgumentError);
}

TEST_F(TextResourcesTest, RefusesABrokenFile)
{
    const std::string good = Pack({"a"});
    EXPECT_THROW(TextResources(_folder.Path() / "none"), std::filesystem::filesystem_error);
    for (const std::string& text : {std::string("PACK"), "PACK" + Number(9), good.substr(0, 20), "x" + good})
        EXPECT_THROW(TextResources{Write(text)}, FormatError);
    const TextResources cut(Write(good.substr(0, good.size() - 3)));
    EXPECT_THROW(cut.LoadText("a"), FormatError);
}
