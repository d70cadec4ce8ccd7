-- Large numbers are grouped as usual in the player's language, even after the language has changed.
start{saved = {_ApplicationOpensCount = 1}}
check(screen() == nil and level() == nil)
run(4)
give{Coins = 1240 - coins()}
frame()
kill()
restart()
run(4)
for code, written in pairs{en = "1,240", de = "1.240", ru = "1\u{a0}240"} do
  language(code)
  run(0.1)
  check(text "CoinCounter" == written, text "CoinCounter")
end

-- The prices in the shop are written in the same way.
require "way/shop"
shopper(9, {language = "de"})
openShop()
check(text "coins_2/BuyButton" == "1,99\u{a0}€", text "coins_2/BuyButton")
closeShop()
language "en"
run(1)
openShop()
check(text "coins_2/BuyButton" == "€1.99", text "coins_2/BuyButton")

-- Beyond the last pack, the distance has the decimal sign of the language.
for code, written in pairs{en = "201.00 km", de = "201,00 km"} do
  comeBack(1200, {language = code})
  check(text "PackPath" == written, text "PackPath")
end
