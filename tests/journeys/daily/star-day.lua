-- On a Star Day the stars are free. On other days they come from starfish in the bag.
require "way/hints"

local dialog = "DailyMechanicTutorialDialogController"

local function begunWords()
    local count = 0
    for _, word in ipairs(words()) do count = count + (shown(word):find("^_") and 0 or 1) end
    return count
end

local sizes = {en = "1080x1920", de = "1080x2520", ru = "1536x2048"}
for _, language in ipairs(long() and {"uk", "pt", "it", "es", "fr", "ru", "de", "en"} or {"ru", "de", "en"}) do
    local look = looker(language)
    comeBack(60, {language = language, size = sizes[language]})
    starDay()
    dismiss()
    play()
    run(0.6)
    look "starfish"
    -- The tip waits until the event's invitation is closed.
    runUntil(function() return visible "CustomEventStartDialogController" end)
    run(1)
    check(not visible "EventMechanics.Tutorial.SeaStar")
    back()
    runUntil(function() return visible "EventMechanics.Tutorial.SeaStar" end)
    look "tip"
    dismiss()
    check(begunWords() >= 2 and #nodes "CoinStar" > 0 and items "Hint4" == 0 and visible "StarDayGlitter")

    -- Leaving the level and coming back adds no stars and loses none.
    local stars, begun = #nodes "CoinStar", begunWords()
    reopen()
    check(#nodes "CoinStar" == stars and begunWords() == begun)

    local before = coins()
    finishLevel()
    check(coins() >= before + stars)
    look "final-screen"
    tap "StarDayButton"
    run(1)
    look "page-1"
    tap "ActionButton"
    run(1)
    look "page-2"
    tap "ActionButton"
    run(1)
    check(not visible(dialog) and saved "_DailyMechanicIsShowDialogTutorial_StarDay" == 0)
end

-- The day ends at midnight, even if the machine slept.
pause()
clock "2026-03-03T08:00:00"
resume()
run(1)
check(not visible "StarDayButton" and not visible "StarDayGlitter" and reported "event_element_collect" == 1)
picture "day-after.png"

-- Starfish are spent on every second word, in the call that saves the board.
give{Hint_4 = 2}
tapSoon "ContinueButton"
runUntil(function() return items "Hint4" == 0 end)
frame()
reopen()
check(begunWords() == 2 and #nodes "CoinStar" >= 4 and items "Hint4" == 0)

-- If the document for starfish names no words, they stay in the bag.
finishLevel()
give{Hint_4 = 3}
setConfig("hint_usages_config", {Hint4 = {baseMode = "random"}})
run(3)
tapSoon "ContinueButton"
run(3)
dismiss()
check(items "Hint4" == 3 and begunWords() == 0)

-- A player who joins the event sees its market first, and then the tip.
comeBack(60)
starDay()
dismiss()
play()
tapSoon "CustomEventStartDialogController/StartButton"
runUntil(function() return visible "CustomEventTradeDialogController" end)
run(1)
check(not visible "EventMechanics.Tutorial.SeaStar", "the tip covers the market")
back()
runUntil(function() return visible "EventMechanics.Tutorial.SeaStar" end)

-- The menu explains the day. In the level its tip comes before that of a helper, and the level can be left afterwards.
comeBack(60, {date = "2026-03-02T23:59:00", saved = {_IsGameElementTutorialShown_Crab_en = 0}})
starDay()
dismiss()
check(reported "event_tutorial_open" == 1)
playUpToTips()
tapSoon "StarfishCounter"
runUntil(function() return text "Hint2Button" == "Free" end)
dismiss()
run(60)
check(not visible "StarDayGlitter")
back()
awaitMenu()

-- With seven words, three starfish are used on three of them.
for levels = 60, 90 do
    stuckIn(levels)
    if #words() == 7 then
        comeBack(levels)
        dismiss()
        give{Hint_4 = 3}
        play()
        dismiss()
        break
    end
end
check(#words() == 7 and begunWords() == 3 and items "Hint4" == 0)

-- A phone that starts with an old date gets its Star Day back as soon as it learns the right one.
comeBack(60)
starDay()
frame()
deviceClock(-30 * 86400)
comeAgain()
deviceClock(0)
run(1)
enterLevel()
check(visible "StarDayGlitter")

-- A change of language leads from the final screen to the cove. If music is switched off and on there, that of the Star Day
-- comes back in the next level.
finishLevel()
check(heard "StarDayAmbientMusic")
for _, code in ipairs{"de", "en"} do
    language(code)
    awaitMenu()
    dismiss()
end
open "SettingsDialogController"
run(1)
for _ = 1, 2 do tap "Dialog.Settings.Music/Switch" end
back()
run(1)
enterLevel()
check(heard "StarDayAmbientMusic")

-- Changing the language while the starfish spin leaves nothing behind.
comeBack(60)
dismiss()
give{Hint_4 = 3}
play()
run(0.4)
language "de"
dismiss()
check(not visible "Starfish" and not visible "StarfishCounter")
