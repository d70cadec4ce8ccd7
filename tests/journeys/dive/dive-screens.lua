-- On every screen of the dive the texts fit. Each language has its own dive, and odd saves do no harm.
require "way/daily"
require "way/dive"

local cases = {{"en", "1080x1920"}, {"de", "1080x2520"}, {"ru", "1536x2048"}}
if long() then
    for _, code in ipairs{"fr", "es", "pt", "it", "uk"} do cases[#cases + 1] = {code, "1080x1920"} end
end

for _, case in ipairs(cases) do
    local code = case[1]
    local see = looker(code)
    comeBack(21, {language = code, size = case[2], saved = {
        ["_DepthsSecrets_LevelId" .. code] = 7,
        ["_DepthSecrets_CurrentElement" .. code] = '{"Id":4000,"ElementType":"DepthPoint"}',
        ["_IsGameElementTutorialShown_DepthSecrets_" .. code] = 0,
    }})
    dismiss()
    -- Each visit to the cove introduces only one tab, so this one is for another tab.
    play()
    dismiss()
    back()
    run(2)
    check(visible "DepthSecretsNewGameModeDialogController")
    see "dive-introduction"
    dismiss()
    toMap()
    see "dive-map"
    -- The map fades into deep water, with no glimpse of the beach.
    tapSoon("DiveLevel" .. diveLevel())
    runUntil(function()
        check(not visible "Scenery/Beach", "the beach is visible between map and level")
        return mode() == "dive"
    end)
    awaitCrossword()
    solveCrossword()
    run(1.5)
    see "dive-final"
    backToMap "MapButton"
    open "DepthSecretsRestoreEnergyDialogController"
    run(1)
    see "dive-energy"
    dismiss()
end

local code = cases[#cases][1]
language "en"
run(3)
check(diveLevel() == 1)
language(code)
run(4)
check(diveLevel() == 9 and visible "DiveLevel9")
resize "1080x1920"
run(0.5)
fumble(60, 1)

-- The operator can add a fact to each new depth.
onTheMap{saved = {_DepthsSecrets_LevelIden = 5}}
remote("crossword_facts_enable", "true")
startDiveLevel()
solveCrossword()
looker "en" "dive-fact"
tapSoon "FactCard"
run(1)
tap "Facts.Like"
check(reported "crossword_fact_rating" == 1)

-- Both modes and their final screens make room for a banner.
for _, case in ipairs{table.unpack(cases, 1, long() and #cases or 1)} do
    local see = looker(case[1])
    comeBack(30, {language = case[1], size = case[2]})
    banner(true)
    dismiss()
    run(65)
    toMap()
    startDiveLevel()
    swipe(words()[1])
    run(3)
    check(visible "HouseBanner")
    see "banner-crossword"
    solveCrossword()
    run(1.5)
    see "banner-dive-final"

    restart()
    awaitMenu()
    toCalendar()
    startDay()
    runUntil(function() return visible "HouseBanner" end, 70)
    see "banner-daily"
    tapSoon "Hint2Button"
    run(0.5)
    see "banner-choice"
    tap "CancelButton"
    catchAll()
    runUntil(function() return visible "DailyFinalScreen/ContinueButton" end)
    run(1)
    see "banner-daily-final"
end

-- Even a very large number of coins leaves room for the title.
for _, code in ipairs(long() and {"en", "de", "fr", "es", "pt", "it", "ru", "uk"} or {"ru"}) do
    onTheMap{language = code, saved = {_CoinsAmount = protected(1234567), ["_DepthsSecrets_LevelId" .. code] = 998}}
    startDiveLevel()
    looker(code) "dive-fortune"
end
