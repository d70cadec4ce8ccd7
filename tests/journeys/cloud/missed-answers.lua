-- What is earned on one device stays, whatever answers the other one has missed, even if both have the same number of
-- levels.
require "way/veteran"
require "way/cloud"
require "way/daily"

comeBack(40, {server = true})
dismiss()
check(cloudSave("Ann", phrase))
player("tablet", deviceAt(3))
toMenu()
check(cloudSave("Ann", phrase))
run(8)
dismiss()

-- Earns coins on one device while the other one is in trouble. Later both have them and are quiet again.
local function earnsMeanwhile(name, what)
    player(name)
    earn(1000)
    local rich = coins()
    run(10)
    for _, other in ipairs{"first", "tablet"} do
        player(other)
        if not running() then restart() end
        online(true)
    end
    run(60)
    for _, other in ipairs{"first", "tablet"} do
        player(other)
        dismiss()
        check(coins() == rich, what .. ": " .. other .. " has " .. coins() .. " instead of " .. rich)
    end
end

player "tablet"
cloudFails("update", "lost")
player "first"
earn(100)
local rich = coins()
player "tablet"
runUntil(function() return coins() == rich end)
online(false)
earnsMeanwhile("first", "the tablet has only followed")

player "tablet"
cloudFails("put", "unanswered")
earn(100)
run(4)
kill()
run(6)
earnsMeanwhile("first", "killed during a save that has arrived")

player "tablet"
cloudFails("listen", "lost")
run(26)
cloudFails("put", "unanswered")
earn(100)
saveToCloud()
frame()
online(false)
run(60)
earnsMeanwhile("first", "offline since a save that has arrived, also for the next ones")

player "tablet"
online(false)
earn(10)
earnsMeanwhile("first", "the tablet has got a small gift without a network")

player "tablet"
online(false)
earn(10)
player "first"
give{Hint_3 = 1}
run(10)
player "tablet"
online(true)
run(60)
check(items "Hint3" == 1, "a small gift has overwritten a helper")

-- The stars of a daily level are not lost either.
player "first"
online(false)
earn(10)
player "tablet"
dismiss()
playToday()
run(10)
local finds = stars "2026-03-02"
player "first"
online(true)
run(60)
dismiss()
check(finds > 0 and stars "2026-03-02" == finds, "a small gift has overwritten a daily level")

-- The database is restored from a backup while one device is off, and the other one plays on with that.
player "first"
local backup = cloudCopy()
save("_l_TotalLevelId_en", protected(42))
earn(1000)
saveToCloud()
run(3)
local further = coins()
kill()
setDocument("users/" .. userId(), backup)
player "tablet"
run(10)
earn(2000)
run(4)
player "first"
restart()
awaitMenu()
run(30)
dismiss()
check(levelsPassed() == 42 and coins() == further, "the restored database has taken levels away")

-- The second of two saves comes before the tablet has confirmed the first.
cloudDelay(1)
player "first"
earn(100)
saveToCloud()
frame()
local copy = cloudCopy()
copy.GeneralSettings.Coins, copy["!Saves"].third = copy.GeneralSettings.Coins + 1000, "1"
setDocument("users/" .. userId(), copy)
run(20)
player "tablet"
check(coins() == copy.GeneralSettings.Coins, "the tablet has " .. coins() .. " instead of " .. copy.GeneralSettings.Coins)
