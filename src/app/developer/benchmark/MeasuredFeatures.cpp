#include "app/developer/benchmark/MeasuredPlay.h"

#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/AquariumsMetaInfo.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/route/DepthSecretsLevelsScreenConfig.h"
#include "kit/time/MyDtTime.h"

void MeasuredPlay::DiveOneLevel()
{
    const auto tapSoon = [this](const std::string& name)
    {
        for (int tries = 0; !_player.TryTap(name); ++tries)
        {
            if (tries == 60)
                throw InvalidState(name + " cannot be tapped");
            _player.Run(0.5);
            Call("dismiss");
        }
    };
    StopDrawing();
    _player.Services().Get<DepthSecretsEnergyRepository>().Restore();
    const int level = Call("diveLevel").AsInt();
    tapSoon("DiveLevel" + std::to_string(level));
    RunUntilVisible("Wheel");
    Call("dismiss");
    Call("solve");
    tapSoon(level % 6 == 0 ? "DiveFinalScreen/ContinueButton" : "DiveFinalScreen/MapButton");
    RunUntilVisible("DiveMap");
}

void MeasuredPlay::MeasureDive()
{
    Call("dismiss");
    _player.Tap("BackButton");
    Call("dismiss");
    // Skips the first pack, in which no button leads to the map. A trial plays only the last levels.
    constexpr int last = DepthSecretsLevelsScreenConfig::LevelsCount;
    Call("diveTo", {_isTrial ? last - 7 : 7});
    Call("tab", {"Dive"});
    MeasureIdle("map of the dive at rest");
    for (const float distance : {-600.f, 600.f})
    {
        const Vec2 middle = _player.Find("DiveMap").WorldCenter();
        _player.Drag({middle, middle + Vec2{0, distance}});
        _player.Run(0.5);
    }
    _screen->Take().PrintSummary("map while it is scrolled");
    // Leaving and reopening the map scrolls it back to the submarine and lets it come to rest.
    for (const char* tab : {"Main", "Dive"})
    {
        Call("tab", {tab});
        _player.Run(1);
    }

    DiveOneLevel();
    StartDrawing();
    _player.Run(2);
    _screen->Take().PrintSummary("map during a trip of the submarine");
    Print("resident memory after the first dive", ResidentMegabytes(), "MB");
    while (Call("depth").AsInt() < last)
    {
        DiveOneLevel();
        // Draws each stretch of the map once.
        if (Call("depth").AsInt() % 6 == 0)
            StartDrawing();
    }
    _player.Run(6);
    Print("resident memory after the whole dive", ResidentMegabytes(), "MB");
    Call("dismiss");
}

void MeasuredPlay::MeasureAllTabs()
{
    FrameTimes slides;
    for (const char* tab : {"Ruvuvovod", "Main", "Aquariums", "Dive", "Main"})
    {
        _screen->Take();
        Call("tab", {tab});
        _player.Run(0.5);
        slides.Add(_screen->Take());
        Call("dismiss");
    }
    slides.PrintSummary("through all tabs");
    Call("play");
}

void MeasuredPlay::MeasureShop()
{
    Call("dismiss");
    _screen->Take();
    _player.Tap("ShopButton");
    _player.Run(1.5);
    _screen->Take().PrintSummary("the shop opens");
    MeasureIdle("shop at rest");
    _player.Tap("AllOffersButton");
    _player.Run(2);
    _screen->Take().PrintSummary("all offers appear");
    Call("dismiss");
}

void MeasuredPlay::MeasureAds()
{
    Call("dismiss");
    MeasureIdle("a later level at rest");
    Call("banner", {true});
    // The banner is asked for again after a minute at most.
    _player.PassTime(60);
    RunUntilVisible("HouseBanner");
    MeasureIdle("the same with a banner");

    Call("videos", {"watched"});
    Call("ads", {Json::Parse(R"({"viewer":"hand"})")});
    const double start = ProcessorSeconds();
    Call("video", {"Store"});
    // One frame saves the game, and the next one is the first of the advertisement.
    _player.RunFrame();
    _player.RunFrame();
    Print("click to the first picture of a video, processor time", (ProcessorSeconds() - start) * 1000, "ms");
    MeasureIdle("a running video");
    _player.Tap("AdCloseButton");
    _player.Run(3);

    for (int count = 1; count <= (_isTrial ? 20 : 200); ++count)
    {
        Call("videos", {"watched"});
        Call("ads", {Json::Parse(R"({"viewer":"hand"})")});
        Call("video", {"Store"});
        // Draws only the first picture of the video.
        _player.RunFrame();
        StartDrawing();
        StopDrawing();
        _player.RunFrame();
        _player.PassTime(20);
        _player.Tap("AdCloseButton");
        _player.Run(2.2);
        if (count == 20 || count == 200)
            Print(("resident memory after " + std::to_string(count) + " videos").c_str(), ResidentMegabytes(), "MB");
    }
    StartDrawing();
}

void MeasuredPlay::MeasureHelmAndAquarium()
{
    Call("dismiss");
    _player.Tap("RouletteButton");
    _player.Run(1);
    _screen->Take();
    _player.Tap("SpinButton");
    _player.Run(6);
    _screen->Take().PrintSummary("a spin of the lucky helm");
    Call("dismiss");

    auto& aquarium = _player.Services().Get<AquariumPlayerSettings>();
    for (const AquariumItemInfo& item : aquarium.CurrentAquarium().Items)
        aquarium.UnlockItem(AquariumId::Italy, item.ItemId);
    aquarium.CurrentAquariumIndex = 1;
    _player.Tap("BackButton");
    Call("dismiss");
    Call("tab", {"Aquariums"});
    MeasureIdle("a full aquarium");
    Call("tab", {"Ruvuvovod"});
    MeasureIdle("calendar at rest");
    Call("tab", {"Main"});
    Call("dismiss");
    Call("play");
}

void MeasuredPlay::MeasureRegatta()
{
    // A Friday at least a week ahead, when all other events have ended.
    DateTime day = _player.Services().Get<MyDtTime>().UtcNow().Date().AddDays(7);
    while (day.DayOfWeek() != DayOfWeek::Friday)
        day = day.AddDays(1);
    _player.SetDate(day.AddHours(12).Ticks());
    PlayTo(Call("level").AsInt() + 1);
    Call("dismiss");
    MeasureIdle("a level with buoys at rest");

    FrameTimes flights;
    for (int buoy = 0; buoy < 2; ++buoy)
    {
        Call("swipe", {Call("markPlaces").At(0).At("word")});
        _screen->Take();
        _player.Run(2.4);
        flights.Add(_screen->Take());
    }
    flights.PrintSummary("level while buoys fly");
    Call("dismiss");
    _player.Tap("ContestButton");
    MeasureIdle("the open regatta");
    Call("dismiss");
}
