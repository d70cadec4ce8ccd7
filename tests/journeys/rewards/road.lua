-- The road of rewards is walked step by step: for nothing, for videos and for money.
require "way/veteran"

local road = '[{"Type":"Free","Item":"Coins","Count":5},{"Type":"Rewarded","Item":"Hint_1","Count":2},' ..
    '{"Type":2,"Item":0,"Count":350}]'

local function openRoadAt(step)
    comeBack(14, {saved = {_RewardRoadRewards = road, _RewardRoadStep = step}})
    dismiss()
    tap "RoadButton"
    run(1)
    return coins()
end

local function awaitStep(step)
    runUntil(function() return saved "_RewardRoadStep" == step end)
    run(4)
end

-- The road opens by itself only once. Only the next step can be tapped, and only once.
local before = openRoadAt(0)
check(reported "auto_open_rewardRoad" == 1 and reported "manually_open_rewardRoad" == 1 and not visible "Step4")
tap "Step2"
tap "Step1"
tap "Step1"
back()
awaitStep(1)
check(coins() == before + 5 and visible "Step1")

videos "none"
tap "Step2"
run(0.5)
check(visible "NotificationDialog")
videos "closed"
run(4)
tap "Step2"
run(4)
check(items "Hint1" == 0)
videos "watched"
run(4)
tap "Step2"
awaitStep(2)
check(items "Hint1" == 2 and text "Step3/Price" == "€0.99")

for _, answer in ipairs{"CancelButton", "DeclineButton", "PayButton"} do
    check(coins() == before + 5)
    tapSoon "Step3"
    tapSoon(answer)
    run(1)
end
awaitStep(3)
check(coins() == before + 355 and #dialogs() == 0 and text "RoadButton/Steps" == "3/3")

-- A step that is paid later moves the road on at the next start, whatever the newest document says of that step.
before = openRoadAt(2)
tap "Step3"
tapSoon "PayLaterButton"
run(1)
restart()
awaitMenu()
dismiss()
check(coins() == before + 350 and saved "_RewardRoadStep" == 3)

-- The time runs out while a step is collected: the dialog comes back with the beginning of a new road.
openRoadAt(0)
tap "Step1"
clock "2026-03-04T11:00:00"
runUntil(function() return visible "Step7" end)
check(saved "_RewardRoadStep" == 0 and reported "get_reward_rewardRoad" == 1)
run(1)
fumble(60, 1)
run(5)
dismiss()

-- Whenever the game is killed, a step counts only together with its goods.
before = openRoadAt(0)
keepMoments(long() and 1 or 90)
tap "Step1"
run(3)
for moment = 1, moments() do
    returnTo(moment)
    check(coins() == before + 5 * saved "_RewardRoadStep", "killed at " .. moment)
end

-- A document without steps changes nothing, nor does a road that is to last longer than any calendar.
awaitMenu()
dismiss()
local before = text "RoadButton/Steps"
remote("reward_road_config", {version = "9.0", config = {CooldawnHours = 24}})
run(1)
remote("reward_road_config", {version = "10.0",
    config = {CooldawnHours = 100000000, Steps = {only = {Type = "Free", Rewards = {Coins = {5}}}}}})
run(1)
check(#exceptions() == 2 and text "RoadButton/Steps" == before and saved "_RewardRoadRewards" == road)
clock "2026-03-04T11:00:00"
dismiss()
check(text "RoadButton/Steps" == "0/7", text "RoadButton/Steps")
