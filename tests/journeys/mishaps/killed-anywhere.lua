-- The game is killed after every 20th frame of the first minutes. A player who comes back and plays on has the same in
-- the end as one who was never interrupted.
local function reach(condition, action)
    for _ = 1, 20 do
        if condition() then return end
        if #dialogs() > 0 then back() else action() end
        run(1)
    end
    error("this is never reached", 2)
end

local function playOn()
    runUntil(function() return not visible "Splash" end, 4)
    run(1)

    reach(function() return screen() == "level" end, play)
    reach(function() return level() == 4 end, solve)

    -- The last extra word that the bottle needs for a prize.
    if saved "_ProgressBonusWordsFound_en" ~= 1 then
        swipe(extra())
        run(2)
        tap "BlackScreen"
        run(1)
    end
    if text "Chip" == "Collect" then
        tap "Bottle"
        run(1)
        tap "ExtraWords.Take"
        dismiss()
    end

    reach(function() return screen() == "menu" end, back)
    tap "SettingsButton"
    run(1)
    if saved "_IsMusicMuted" ~= 1 then tap "Dialog.Settings.Music/Switch" end
    back()
    run(1)

    play()
    if #words() == 4 then swipe(words()[1]) end
    run(1)
    -- The prize is random in each run.
    local prizes = coins() >= 370 and coins() <= 380 and "one prize" or coins()
    return table.concat({prizes, level(), table.concat(words(), " "), saved "_IsMusicMuted",
        saved "_CurrentBonusWordsProgreessen"}, "; ")
end

start{date = "2026-03-01", saved = {_CurrentBonusWordsProgreessen = 9}}
keepMoments(20)
local result = playOn()
for moment = 1, moments() do
    returnTo(moment)
    local here = playOn()
    check(here == result, "killed at moment " .. moment .. ": " .. here .. " instead of " .. result)
end
