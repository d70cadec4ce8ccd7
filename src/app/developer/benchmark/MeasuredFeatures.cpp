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
            Say("dismiss");
        }
    };
    LookAway();
    _player.Services().Get<DepthSecretsEnergyRepository>().Restore();
    const int level = Say("diveLevel").AsInt();
    tapSoon("DiveLevel" + std::to_string(level));
    RunUntilSeen("Wheel");
    Say("dismiss");
    Say("solve");
    tapSoon(level % 6 == 0 ? "DiveFinalScreen/ContinueButton" : "DiveFinalScreen/MapButton");
    RunUntilSeen("DiveMap");
}

void MeasuredPlay::MeasureDive()
{
    Say("dismiss");
    _player.Tap("BackButton");
    Say("dismiss");
    // Skips the first pack, in which no button leads to the map. A trial plays only the last levels.
    constexpr int last = DepthSecretsLevelsScreenConfig::LevelsCount;
    Say("diveTo", {_isTrial ? last - 7 : 7});
    Say("tab", {"Dive"});
    MeasureRest("map of the dive at rest");
    for (const float way : {-600.f, 600.f})
    {
        const Vec2 middle = _player.Find("DiveMap").WorldCenter();
        _player.Drag({middle, middle + Vec2{0, way}});
        _player.Run(0.5);
    }
    _screen->Take().PrintAll("map while it is scrolled");
    // Leaving and reopening the map scrolls it back to the submarine and lets it come to rest.
    for (const char* tab : {"Main", "Dive"})
    {
        Say("tab", {tab});
        _player.Run(1);
    }

    DiveOneLevel();
    Watch();
    _player.Run(2);
    _screen->Take().PrintAll("map during a trip of the submarine");
    Print("resident memory after the first dive", ResidentMegabytes(), "MB");
    while (Say("depth").AsInt() < last)
    {
        DiveOneLevel();
        // Draws each stretch of the map once.
        if (Say("depth").AsInt() % 6 == 0)
            Watch();
    }
    _player.Run(6);
    Print("resident memory after the whole dive", ResidentMegabytes(), "MB");
    Say("dismiss");
}

void MeasuredPlay::MeasureAllTabs()
{
    FrameTimes slides;
    for (const char* tab : {"Ruvuvovod", "Main", "Aquariums", "Dive", "Main"})
    {
        _screen->Take();
        Say("tab", {tab});
        _player.Run(0.5);
        slides.Add(_screen->Take());
        Say("dismiss");
    }
    slides.PrintAll("through all tabs");
    Say("play");
}

void MeasuredPlay::MeasureShop()
{
    Say("dismiss");
    _screen->Take();
    _player.Tap("ShopButton");
    _player.Run(1.5);
    _screen->Take().PrintAll("the shop opens");
    MeasureRest("shop at rest");
    _player.Tap("AllOffersButton");
    _player.Run(2);
    _screen->Take().PrintAll("all offers appear");
    Say("dismiss");
}

void MeasuredPlay::MeasureAds()
{
    Say("dismiss");
    MeasureRest("a later level at rest");
    Say("banner", {true});
    // The banner is asked for again after a minute at most.
    _player.PassTime(60);
    RunUntilSeen("HouseBanner");
    MeasureRest("the same with a banner");

    Say("videos", {"watched"});
    Say("ads", {Json::Parse(R"({"viewer":"hand"})")});
    const double start = ProcessorSeconds();
    Say("video", {"Store"});
    // One frame saves the game, and the next one is the first of the advertisement.
    _player.RunFrame();
    _player.RunFrame();
    Print("click to the first picture of a video, processor time", (ProcessorSeconds() - start) * 1000, "ms");
    MeasureRest("a running video");
    _player.Tap("AdCloseButton");
    _player.Run(3);

    for (int count = 1; count <= (_isTrial ? 20 : 200); ++count)
    {
        Say("videos", {"watched"});
        Say("ads", {Json::Parse(R"({"viewer":"hand"})")});
        Say("video", {"Store"});
        // Draws only the first picture of the video.
        _player.RunFrame();
        Watch();
        LookAway();
        _player.RunFrame();
        _player.PassTime(20);
        _player.Tap("AdCloseButton");
        _player.Run(2.2);
        if (count == 20 || count == 200)
            Print(("resident memory after " + std::to_string(count) + " videos").c_str(), ResidentMegabytes(), "MB");
    }
    Watch();
}

void MeasuredPlay::MeasureHelmAndAquarium()
{
    Say("dismiss");
    _player.Tap("RouletteButton");
    _player.Run(1);
    _screen->Take();
    _player.Tap("SpinButton");
    _player.Run(6);
    _screen->Take().PrintAll("a spin of the lucky helm");
    Say("dismiss");

    auto& aquarium = _player.Services().Get<AquariumPlayerSettings>();
    for (const AquariumItemInfo& item : aquarium.CurrentAquarium().Items)
        aquarium.UnlockItem(AquariumId::Italy, item.ItemId);
    aquarium.CurrentAquariumIndex = 1;
    _player.Tap("BackButton");
    Say("dismiss");
    Say("tab", {"Aquariums"});
    MeasureRest("a full aquarium");
    Say("tab", {"Ruvuvovod"});
    MeasureRest("calendar at rest");
    Say("tab", {"Main"});
    Say("dismiss");
    Say("play");
}

void MeasuredPlay::MeasureRegatta()
{
    // A Friday at least a week ahead, when all other events have ended.
    DateTime day = _player.Services().Get<MyDtTime>().UtcNow().Date().AddDays(7);
    while (day.DayOfWeek() != DayOfWeek::Friday)
        day = day.AddDays(1);
    _player.SetDate(day.AddHours(12).Ticks());
    PlayTo(Say("level").AsInt() + 1);
    Say("dismiss");
    MeasureRest("a level with buoys at rest");

    FrameTimes flights;
    for (int buoy = 0; buoy < 2; ++buoy)
    {
        Say("swipe", {Say("markPlaces").At(0).At("word")});
        _screen->Take();
        _player.Run(2.4);
        flights.Add(_screen->Take());
    }
    flights.PrintAll("level while buoys fly");
    Say("dismiss");
    _player.Tap("ContestButton");
    MeasureRest("the open regatta");
    Say("dismiss");
}
