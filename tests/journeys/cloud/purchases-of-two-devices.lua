-- A purchase is credited once, whichever of two games continues.
require "way/shop"
require "way/cloud"

local function purchase(product)
    dismiss()
    local before = coins()
    openAllOffers()
    buy(product or "coins_2")
    run(3)
    closeShop()
    run(1)
    return coins() - before
end

-- Bought on both devices while both are open: each device shows the other's purchase.
comeBack(40, {server = true})
dismiss()
check(cloudSave("Ann", phrase))
player("tablet", deviceAt(12))
toMenu()
check(cloudSave("Ann", phrase))
run(3)
dismiss()
local before = coins()
player "first"
dismiss()
openShop()
buy "coins_2"
player "tablet"
local bought = purchase()
player "first"
run(15)
dismiss()
player "tablet"
run(15)
dismiss()
run(10)
same(coins(), before + 2 * bought)
same(cloudCopy().GeneralSettings.Coins, coins())
same(#cloudCopy().Purchases.Paid, 2)

-- An earlier version saves without the list of purchases, and may already have credited them.
local copy = cloudCopy()
copy.Purchases, copy.GeneralSettings.Levels.en = nil, 42
setDocument("users/" .. userId(), copy)
run(8)
check(levelsPassed() == 42 and coins() == copy.GeneralSettings.Coins and #dialogs() == 0)

-- The answer to the save of a purchase is lost, and the account is played on another device.
cloudFails("put", "unanswered")
openShop()
buy "coins_2"
kill()
copy = cloudCopy()
same(#copy.Purchases.Paid, 3)
copy.GeneralSettings.Levels.en = 43
setDocument("users/" .. userId(), copy)
restart()
awaitMenu()
run(5)
dismiss()

-- Another account on this device does not get these purchases. What was bought while signed out goes to the player's
-- next account.
player("Bob", deviceAt(50))
toMenu()
save("_IsWelcomeGiftCollected", 1)
check(cloudSave("Bob", phrase))
run(3)
local bobs = coins()
player "tablet"
check(cloudSave(false))
run(2)
give{Hint_1 = 7}
bought = purchase "bundle_start"
check(cloudSave("Bob", phrase))
run(5)
dismiss()
check(levelsPassed() == 50)
same(coins(), bobs + bought)
same(items "Hint1", 5)

-- A copy with more levels arrives after a purchase. Requests or answers get lost and the game is killed at any step,
-- but the result is the same.
comeBack(40, {server = true})
dismiss()
check(cloudSave("Ann", phrase))
run(2)
local account, further = "users/" .. userId(), cloudCopy()
further.GeneralSettings.Levels.en = 45
cloudUp(false)
comeAgain()
dismiss()
before = coins()
bought = purchase()
kill()
keepMoments(1)
restart()
run(0.1)
local function begin()
    returnTo(1)
    setDocument(account, further)
    cloudUp(true)
end
local function finish(how)
    runUntil(function() return levelsPassed() == 45 end, 90)
    run(45)
    dismiss()
    check(coins() == before + bought and cloudCopy().GeneralSettings.Coins == coins(), how)
end
for _, operation in ipairs{"get", "update", "put"} do
    for _, loss in ipairs{"lost", "unanswered"} do
        begin()
        cloudFails(operation, loss)
        finish(operation .. " " .. loss)
    end
end
for frames = 1, 40, long() and 1 or 5 do
    begin()
    run(1.2 + frames / 60)
    kill()
    restart()
    finish("killed after " .. frames)
end
