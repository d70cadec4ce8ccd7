-- A level takes its energy once. Energy comes back for coins, for a video, and by itself.
require "way/dive"

local function startWithCostlyLevels(date)
    onTheMap{date = date}
    remote("depth_secrets_config", {version = "9.0", config = {
        EnergyConfig = {max_energy = 6, cooldown_time_in_minutes = 15, energy_per_cooldown = 1, energy_per_level = 6},
        RestoreConfig = {coins_for_coin_restore = 50, energy_for_coins = 6, energy_for_rewarded = 2,
            show_energy_for_rewarded_button = true}}})
    run(3)
end

startWithCostlyLevels()
check(text "EnergyCounter":find "6/6")
tap "DiveLevel2"
run(1)
check(energy() == 6 and screen() == "menu")

startDiveLevel()
check(energy() == 0)
local first = words()[1]
swipe(first)
run(2)
back()
run(1.5)
startDiveLevel()
check(shown(first) == first)
solveCrossword()

-- Closing the offer leads to the map.
tap "DiveFinalScreen/ContinueButton"
run(1)
back()
run(2)
awaitMark()

tapSoon "DiveLevel2"
for _, outcome in ipairs{"none", "closed", "watched"} do
    check(energy() == 0)
    videos(outcome)
    run(2)
    tapSoon "EnergyForVideo"
    run(1)
    check(outcome ~= "none" or visible "NotificationDialog", "no toast says that there is no video")
end
runUntil(function() return energy() == 2 and #dialogs() == 0 end, 60)
dismiss()

local before = coins()
tapSoon "DiveLevel2"
tapSoon "EnergyForCoins"
check(energy() == 6 and coins() == before - 50)
runUntil(function() return #dialogs() == 0 end)
check(text "EnergyCounter":find "6/6")

startDiveLevel()
back()
run(1.5)
local function energyAt(time)
    pause()
    clock(time)
    resume()
    run(0.2)
    return energy()
end
check(energyAt "2026-03-02T10:40:00" == 2)
check(energyAt "2026-03-02T08:00:00" == 2)
check(energyAt "2026-03-02T08:16:00" == 3)
check(energyAt "2026-03-03T00:00:01" == 6)

-- Starting another level does not restart the wait for energy.
onTheMap()
startDiveLevel()
solveCrossword()
check(energyAt "2026-03-02T10:14:00" == 5)
tap "DiveFinalScreen/ContinueButton"
run(3)
check(energy() == 4 and energyAt "2026-03-02T10:16:00" == 5)

-- Energy also comes back while the game is closed. An open offer closes when the wait or midnight has restored all
-- energy.
onTheMap()
startDiveLevel()
comeAgain "2026-03-02T10:20:00"
check(energy() == 6)

for _, case in ipairs{{"2026-03-02T10:00:00", "2026-03-02T11:29:55"}, {"2026-03-02T23:59:00"}} do
    startWithCostlyLevels(case[1])
    startDiveLevel()
    solveCrossword()
    tap "DiveFinalScreen/ContinueButton"
    run(1)
    if case[2] then check(energyAt(case[2]) == 5) end
    check(visible "EnergyForCoins")
    runUntil(function() return #dialogs() == 0 end, 60)
    check(energy() == 6 and text "DiveFinalScreen/EnergyCounter":find "6/6", case[1])
end

-- Whenever the game is killed, a purchase is complete or has not happened.
startWithCostlyLevels()
startDiveLevel()
solveCrossword()
tap "DiveFinalScreen/ContinueButton"
run(1)
before = coins()
keepMoments(1)
tap "EnergyForCoins"
runUntil(function() return #dialogs() == 0 end)
for moment in eachKill() do
    check(energy() == 0 and coins() == before or energy() == 6 and coins() == before - 50, "killed at " .. moment)
end
