#include "engine/journeys/GeneralJourneyFunctions.h"

#include "base/dates/DateText.h"
#include "base/dates/TimeZone.h"
#include "base/json/Records.h"
#include "base/log/ExceptionLog.h"
#include "engine/app/WindowSize.h"
#include "engine/controls/InputField.h"
#include "engine/drawing/text/Label.h"
#include "engine/journeys/checks/CoveredButtons.h"
#include "engine/journeys/checks/TextFaults.h"
#include "engine/journeys/Dismissal.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyTimeZone.h"
#include "engine/journeys/MonkeyTester.h"
#include "engine/layout/SafeArea.h"

#include <cstdio>

namespace
{
// A list that the script may leave out.
std::vector<std::string> ReadNames(const Json& names)
{
    return names.IsArray() ? ReadRecord<std::vector<std::string>>(names) : std::vector<std::string>();
}

int64_t ParseDate(const std::string& text)
{
    const auto date = ParseIsoText(text, FixedTimeZone({}));
    if (!date)
        throw FormatError("a date is written as 2026-03-01 or 2026-03-01T18:30:00, not as " + text);
    return date->Ticks();
}

void Save(Preferences& saved, const std::string& key, const Json& value)
{
    if (value.IsText())
        saved.SetString(key, value.AsText());
    else if (value.IsNumber() && value.NumberText().find_first_of(".e") == std::string::npos)
        saved.SetInt(key, value.AsInt());
    else if (value.IsNumber())
        saved.SetFloat(key, float(value.AsDouble()));
    else if (value.IsBool())
        saved.SetInt(key, value.AsBool());
    else
        saved.DeleteKey(key);
}

JourneyPlayer::Options ReadOptions(const Json& table, const JourneyFolders& folders)
{
    JourneyPlayer::Options options;
    if (const Json* size = table.Find("size"))
        options.Size = ParseWindowSize(size->AsText());
    if (const Json* seed = table.Find("seed"))
        options.Seed = uint32_t(seed->AsInt());
    if (const Json* date = table.Find("date"))
        options.Date = ParseDate(date->AsText());
    if (const Json* zone = table.Find("zone"))
        SetProcessTimeZone(zone->AsText());
    if (const Json* data = table.Find("data"))
        options.Data = folders.Data / data->AsText();
    if (const Json* saved = table.Find("saved"))
        options.Save = [values = *saved](Preferences& data)
        {
            for (const auto& [key, value] : values.Members())
                Save(data, key, value);
        };
    return options;
}

Json ToJson(const PreferenceValue* value)
{
    if (!value)
        return {};
    if (const auto* number = std::get_if<int32_t>(value))
        return Json(*number);
    if (const auto* number = std::get_if<float>(value))
        return Json(double(*number));
    return Json(std::get<std::string>(*value));
}

// The first visible text on the node or below it.
std::string TextOf(const Node& node)
{
    for (const Label* label : node.FindAllInSubtree<Label>())
        if (JourneyPlayer::IsVisible(label->GetNode()) && !label->Text().empty())
            return label->Text();
    return "";
}

void AddProcessJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add("kill", [](JourneyPlayer& player) { player.Kill(); });
    functions.Add("restart", [](JourneyPlayer& player) { player.Restart(); });
    // False after kill, and after the game has ended itself.
    functions.Add("running", [](JourneyPlayer& player) { return player.IsRunning(); });
    functions.Add("keepMoments", [](JourneyPlayer& player, int frames) { player.KeepMoments(frames); });
    functions.Add("moments", [](JourneyPlayer& player) { return int(player.CountMoments()); });
    // The first one is 1, as everywhere in scripts.
    functions.Add("returnTo", [](JourneyPlayer& player, int moment) { player.ReturnTo(size_t(moment) - 1); });
    // Lets a script look at the player's files, or damage them on purpose.
    functions.Add("dataFolder", [](JourneyPlayer& player) { return player.DataFolder().string(); });
    functions.Add("pause", [](JourneyPlayer& player) { player.SetPaused(true); });
    functions.Add("resume", [](JourneyPlayer& player) { player.SetPaused(false); });
    functions.Add("clock", [](JourneyPlayer& player, std::string date) { player.SetDate(ParseDate(date)); });
    functions.Add("zone", [](JourneyPlayer&, std::string name) { SetProcessTimeZone(name); });
    // Sets how many seconds the clock of the current player's device is ahead.
    functions.Add("deviceClock", [](JourneyPlayer& player, double seconds) { player.SetClockError(seconds); });
    functions.Add("frame", [](JourneyPlayer& player) { player.RunFrame(); });
    functions.Add("run", [](JourneyPlayer& player, double seconds) { player.Run(seconds); });
    functions.Add(
        "saved",
        [](JourneyPlayer& player, std::string key)
        {
            const PreferenceValues& values = player.Saved().Values();
            const auto found = values.find(key);
            return ToJson(found == values.end() ? nullptr : &found->second);
        });
    functions.Add("save", [](JourneyPlayer& player, std::string key, Json value) { Save(player.Saved(), key, value); });
}

void AddFingerJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add("tap", [](JourneyPlayer& player, std::string name) { player.Tap(name); });
    functions.Add(
        "drag", [](JourneyPlayer& player, std::string from, std::string to)
        { player.Drag({player.Find(from).WorldCenter(), player.Find(to).WorldCenter()}); });
    // Puts the finger down on the node, or slides it there if it is already down. It stays down.
    functions.Add(
        "press",
        [](JourneyPlayer& player, std::string name)
        {
            PointerInput& pointer = player.Game().Pointer();
            const Vec2 place = player.Find(name).WorldCenter();
            pointer.IsFingerDown() ? pointer.Move(place) : pointer.Down(place);
            player.RunFrame();
        });
    functions.Add(
        "release",
        [](JourneyPlayer& player)
        {
            PointerInput& pointer = player.Game().Pointer();
            pointer.Up(pointer.Position());
            player.RunFrame();
        });
    functions.Add(
        "back",
        [](JourneyPlayer& player)
        {
            player.Game().Pointer().PressBack();
            player.RunFrame();
        });
    functions.Add(
        "resize", [](JourneyPlayer& player, std::string size) { player.Game().SetWindowSize(ParseWindowSize(size)); });
    // What a camera takes from the top of the screen and a system bar from the bottom, in canvas units.
    functions.Add(
        "notch", [](SafeArea& area, double top, double bottom) { area.SetMargins({0, float(top), 0, float(bottom)}); });
    // Does this many things that no sensible player would do. The seed decides which.
    functions.Add(
        "fumble",
        [](JourneyPlayer& player, int count, int seed)
        {
            MonkeyTester tester(player, uint32_t(seed));
            for (int i = 0; i < count; ++i)
                tester.Act();
        });
    functions.Add(
        "write",
        [](JourneyPlayer& player, std::string text)
        {
            if (!player.Game().Keyboard().IsWanted())
                throw InvalidState("no text field is active; tap on one first");
            player.Game().Keyboard().Type(text);
            player.RunFrame();
        });
    // Taps the field, replaces its text by typing, and presses Enter.
    functions.Add(
        "fill",
        [](JourneyPlayer& player, std::string name, std::string text)
        {
            player.Tap(name);
            InputField* field = player.Find(name).FindInSubtree<InputField>();
            if (!field || !field->HasFocus())
                throw InvalidState(name + " takes no text");
            field->SetText("");
            player.Game().Keyboard().Type(text);
            player.Game().Keyboard().Finish(EditEnd::Enter);
            player.RunFrame();
        });
    // Presses "Enter", "Tab" or an EditKey while the player is typing. "Ctrl+" and "Shift+" may stand before it.
    functions.Add(
        "key",
        [](JourneyPlayer& player, std::string name)
        {
            TextInput& keyboard = player.Game().Keyboard();
            if (name == "Enter")
                keyboard.Finish(EditEnd::Enter);
            else if (name == "Tab")
                keyboard.Tab();
            else
                keyboard.Edit(
                    ParseEnum<EditKey>(name.substr(name.rfind('+') + 1)),
                    {.IsByWord = name.find("Ctrl+") != name.npos, .IsSelecting = name.find("Shift+") != name.npos});
            player.RunFrame();
        });
    functions.Add(
        "dismiss", [&functions](JourneyPlayer& player, Json preferred)
        { return Dismiss(player, functions, ReadNames(preferred)); });
}

void AddEyeJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add("text", [](JourneyPlayer& player, std::string name) { return TextOf(player.Find(name)); });
    functions.Add("visible", [](JourneyPlayer& player, std::string name) { return !player.FindAll(name).empty(); });
    // The texts of all nodes with this name, as many as there are.
    functions.Add(
        "nodes",
        [](JourneyPlayer& player, std::string name)
        {
            std::vector<std::string> texts;
            for (const Node* node : player.FindAll(name))
                texts.push_back(TextOf(*node));
            return texts;
        });
    // Every text that is seen, from the back to the front; with a name only those on that node.
    functions.Add(
        "texts",
        [](JourneyPlayer& player, Json name)
        {
            std::vector<std::string> texts;
            const Node& node = name.IsText() ? player.Find(name.AsText()) : player.Game().FrontStage()->Nodes.Root();
            for (const Label* label : node.FindAllInSubtree<Label>())
                if (JourneyPlayer::IsVisible(label->GetNode()) && !label->Text().empty())
                    texts.push_back(label->Text());
            return texts;
        });
    // What is wrong with the texts on the screen.
    functions.Add(
        "faults",
        [](JourneyPlayer& player)
        {
            Stage* stage = player.Game().FrontStage();
            return stage ? FindTextFaults(*stage) : std::vector<std::string>{};
        });
    // Which buttons and nodes with these names overlap each other.
    functions.Add(
        "overlaps",
        [](JourneyPlayer& player, Json keptFree) { return FindCoveredButtons(player, ReadNames(keptFree)); });
    // Whether a foreign screen covers the game.
    functions.Add("covered", [](ForeignScreens& screens) { return screens.IsOpen(); });
}
}

void StartNewPlayer(JourneyPlayer& player, IJourneyWorld& world, const Json& options, const JourneyFolders& folders)
{
    player.Kill();
    world.Reset(options);
    player.Start(ReadOptions(options, folders));
}

void AddGeneralJourneyFunctions(JourneyFunctions& functions, const JourneyFolders& folders)
{
    AddProcessJourneyFunctions(functions);
    AddFingerJourneyFunctions(functions);
    AddEyeJourneyFunctions(functions);
    functions.Add(
        "picture", [folders](JourneyPlayer& player, std::string file) { player.TakePicture(folders.Pictures / file); });
    // What the player hears from now until the game ends, as a WAV file.
    functions.Add(
        "record", [folders](JourneyPlayer& player, std::string file) { player.RecordSound(folders.Pictures / file); });
    // The files of all sounds that have begun since the last call.
    functions.Add("sounds", [](JourneyPlayer& player) { return player.TakeSounds(); });
    functions.Add("log", [](std::string text) { std::printf("%s\n", text.c_str()); });
    // Also clears the log: exceptions that a script has read were expected and do not fail the journey.
    functions.Add(
        "exceptions",
        []
        {
            const std::vector<std::string> entries = ExceptionLog::Entries();
            ExceptionLog::Clear();
            return entries;
        });
}
