-- Today's level can be played even with documents that make no sense and saved records that are garbage.
require "way/daily"

comeBack(16, {date = "2026-03-06T10:00:00", saved = {
    ["_DailyLevelMonthInfo2026-3en"] = '{"DailyLevelsStatus":{"1":{"Stars":99},"2":{"Stars":-4}},"DailyLevelRewardInfos":[]}',
    ["_DailyLevelMonthInfo2026-2en"] = "{", _DailyLevelStarteden = "[1", DailyLevelLastCompeteden = "?",
    _DailyLevelLastMonthen = "0-77", _DailyLevelLasdIds_en = "x", _CompleteCollectionItems = "7"}})
toCalendar()
check(text "MonthStars" == "3")

local documents = {
    {{}, {}, {}},
    {{stars_by_fishes = {4, 2, 0}}, {chest_star_factor = {1}}, {{collection_id = "odd", items = {{item_id = "boot"}}}}},
    {{stars_by_fishes = {1}, start_fishes = -2, min_count_fishes = -1, ruvuvovod_letter_opening = "Any"}, {x = 0}, {{}}},
    {{stars_by_fishes = {5, 9}, start_fishes = 99, min_count_fishes = 99, ruvuvovod_letter_opening = "RandomLetter"}},
}
for day, set in ipairs(documents) do
    for i, name in ipairs{"ruvuvovod_daily_level_config", "ruvuvovod_config", "ruvuvovod_collections_config"} do
        if set[i] then setConfig(name, set[i]) end
    end
    clock(("2026-03-%02dT10:00:00"):format(6 + day))
    tapSoon "NavBar/Main"
    run(0.6)
    playToday()
    check(stars(("2026-03-%02d"):format(6 + day)) ~= nil)
end
check(#exceptions() >= 4, "unreadable data was not logged")

-- Random input on the final screen leaves nothing locked.
for seed = 1, long() and 10 or 1 do
    comeBack(16)
    toCalendar()
    startDay()
    catchAll()
    fumble(40, seed)
    dismiss()
    runUntil(function() return not locked() end, 20)
end
