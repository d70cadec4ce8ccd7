-- The activities, which a placement can open at the start of a level: a video for coins, and the way to the helm.
require "way/player"
require "way/ads"

local function begin(screen)
    beginOn(screen)
    reach(3)
    remote("dialogs_placements_config", {version = "9.0.0", config = {GameScreen = {{Id = "ActivityDialog", Condition = ""}}}})
    solve()
    runUntil(function() return visible "ActivityVideoButton" end, 20)
    run(1)
end

local function openActivities()
    open "ActivitiesDialogController"
    run(1.1)
end

for index = 2, #screens do
    begin(screens[index])
    look "locked"
end

begin(screens[1])
look "locked"
check(reported "game_screen_activity_dialog_open" == 1)
tap "ActivityRouletteButton"
run(0.5)
check(visible "NotificationDialog" and visible "ActivityRouletteButton")

-- Without a video the button is grey and says so.
videos "none"
run(5)
look "no-video"
tap "ActivityVideoButton"
run(0.5)
check(visible "NotificationDialog" and adsShown "rewarded" == 0)
run(5)

-- A video that is closed early pays nothing. Until it has ended, a second tap starts no other.
local before = coins()
videos "closed"
tap "ActivityVideoButton"
run(0.2)
tap "ActivityVideoButton"
run(3)
check(adsShown "rewarded" == 1 and coins() == before)

-- Whenever the game is killed, the coins are paid once or not at all; once they fly, they are always paid.
videos "watched"
keepMoments(1)
tap "ActivityVideoButton"
runUntil(function() return coins() > before end, 1)
local paidFrom = moments()
run(0.5)
look "flight"
runUntil(function() return not visible "ActivityVideoButton" end, 5)
check(coins() == before + 35 and reported "game_screen_activity_dialog_exit" == 1)
settled()
for moment = 1, moments() do
    returnTo(moment)
    run(0.1)
    check(coins() == before + 35 or (coins() == before and moment < paidFrom), "killed at " .. moment)
end

-- The player closes the window while a video is on the screen that has already earned its reward.
remote("dialogs_placements_config", '{"version":"9.0.1","config":{"GameScreen":[]}}')
run(8)
dismiss()
openActivities()
ads{viewer = "hand"}
tap "ActivityVideoButton"
run(16)
restart()
run(8)
check(coins() == before + 70)

-- The dialog is closed before the reward comes.
dismiss()
openActivities()
ads{viewer = "watch", late = {reward = 1.5}}
tap "ActivityVideoButton"
run(0.1)
back()
run(3)
check(coins() == before + 105 and text "CoinCounter" == tostring(coins()))
settled()

play()
reach(11)
openActivities()
look "unlocked"
local exits = reported "game_screen_activity_dialog_exit"
tap "ActivityRouletteButton"
run(2)
check(visible "RouletteDialogController" and reported "game_screen_activity_dialog_exit" == exits)
dismiss()
