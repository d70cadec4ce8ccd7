-- A copy that an earlier version has written is restored completely. The game notes its goods as that version would, so
-- that updating a device does not look like a gain and replace another device's.
require "way/veteran"
require "way/cloud"

local folder = debug.getinfo(1, "S").source:match "^@(.*/)" or ""
local copy = assert(io.open(folder .. "saves/earlier-copy.json")):read "a"
comeBack(3, {server = true, language = "de"})
dismiss()
shells(5)
language "en"
check(cloudSave("Ann", phrase))
setDocument("users/" .. userId(), copy)
run(8)
check(levelsPassed() == 40 and coins() == 1360 and shells() == 60)
local goods = copy:match '"Aquariums":({.-}})':gsub('"Shells":60', '"Shells":65')
check(saved "_CloudCopyGoods":sub(-#goods) == goods, saved "_CloudCopyGoods")
language "de"
check(shells() == 5)

-- Such a copy does not say to which language its shells belong. If it has fewer shells, they are taken for another
-- language's, unless something was bought.
local fewer = copy:gsub('"Shells":60', '"Shells":2')
setDocument("users/" .. userId(), fewer)
run(8)
check(shells() == 5)
fewer = fewer:gsub('"Italy":%[%]', '"Italy":["crab"]')
setDocument("users/" .. userId(), fewer)
run(8)
check(shells() == 2)
