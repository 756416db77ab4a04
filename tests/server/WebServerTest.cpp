/*
 * Starts real web servers and checks through sockets that ordinary requests are answered while
 * those that would take too much memory are refused. The first test sends bodies, headers, ranges
 * and packed forms of various sizes through an HTTP client. The second holds hundreds of
 * connections that stall at different points, and expects another client to be answered all the
 * same.
 */
#include "server/WebServer.h"

#include "engine/fields/Text.h"
#include "engine/net/Request.h"
#include "tests/TestFolder.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <gtest/gtest.h>
#include <httplib.h>
#include <netinet/tcp.h>
#include <sys/resource.h>

using namespace engine;

TEST(WebServerTest, KeepsItsPortAndItsMemory) {
    server::WebServer web(testFolder() / "web.db");
    // The port is not chosen here, so it is read from behind the last colon of the address.
    int port = int(parseInteger(split(web.address(), ':').back()));
    // The port is in use by the first server, and a second one has to fail at once instead of
    // sharing it.
    EXPECT_THROW(server::WebServer(testFolder() / "second.db", "127.0.0.1", port), Error);

    httplib::Client client("127.0.0.1", port);
    client.set_read_timeout(60);
    auto isAnswered = [](const httplib::Result& result) { return result && result->status == 200; };
    // Decoded, the form holds {} as its params, the smallest request that is valid.
    std::string form = "params=%7B%7D";
    // The client is not told a length, so it sends the body in chunks and the server cannot know
    // its size beforehand.
    auto inPieces = [&](size_t, httplib::DataSink& sink) {
        sink.write(form.data(), form.size());
        sink.done();
        return true;
    };
    EXPECT_TRUE(isAnswered(client.Post("/ver/check", form, "application/json")));
    EXPECT_FALSE(isAnswered(client.Post("/ver/check", inPieces, "application/json"))) << "it might never end";
    EXPECT_FALSE(isAnswered(client.Post("/ver/check", form + std::string(9'000'000, '+'), "application/json")));
    httplib::Headers endless;
    // Together these headers come to about 100 kB.
    for (int i = 0; i < 100; i++) endless.emplace("X-" + std::to_string(i), std::string(1000, 'x'));
    EXPECT_FALSE(isAnswered(client.Get("/ping", endless)));
    // They come one after another, so each has to give back its room once it is answered, or a
    // later one would be refused.
    for (int i = 0; i < 3; i++) // more than there is room for at a time
        EXPECT_TRUE(isAnswered(client.Post("/ver/check", form + std::string(300'000, '+'), "application/json")));
    auto twice = client.Get("/ping", {{"Range", "bytes=0-,0-"}});
    EXPECT_TRUE(twice && twice->body == "here") << "a range could ask for a reply a thousand times over";
    auto isUnpacked = [&](const std::string& text) {
        return isAnswered(
            client.Post("/ver/check", {{"Content-Encoding", "deflate"}}, packed(text), "application/json"));
    };
    EXPECT_TRUE(isUnpacked(form));
    // The same 300'000 signs pass above when they are sent plainly. Packed they are tiny, so the
    // size that arrives says nothing about the size they unpack to.
    EXPECT_FALSE(isUnpacked(form + std::string(300'000, '+'))) << "it might unpack to any size";
}

TEST(WebServerTest, WhoeverIsSlowKeepsNobodyOut) {
    // Both ends of every connection are in this process, so 510 of them take 1020 files besides
    // those already open. The soft limit is therefore raised as far as the hard one allows.
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);
    server::WebServer web(testFolder() / "slow.db");
    httplib::Client client(web.address());
    client.set_read_timeout(15);
    boost::asio::io_context context;
    const boost::asio::ip::tcp::endpoint place(boost::asio::ip::address_v4::loopback(),
                                               uint16_t(parseInteger(split(web.address(), ':').back())));
    constexpr size_t many = 510; // more than are let in
    for (size_t i = 0; i < many; i++) web.mishaps.add("update", std::string(100'000, 'x'));
    for (std::string begun : {"", "POST /ver/check HTTP/1.1\r\nContent-Length: 300000\r\n\r\n",
                              "GET /fh-live/json/update.json HTTP/1.1\r\n\r\n"}) { // and never reads the answer
        // The sockets close at the end of each round, so the three ways of stalling do not add up.
        std::vector<boost::asio::ip::tcp::socket> slow;
        while (slow.size() < many) {
            // The options are set before connecting, because the window and the segment size are
            // settled in the handshake. With so small a buffer, little of an unread answer can
            // leave the server.
            slow.emplace_back(context, place.protocol())
                .set_option(boost::asio::socket_base::receive_buffer_size(4096));
            const int packet = 1400; // as in a network; within a machine the whole answer would be on its way at once
            setsockopt(slow.back().native_handle(), IPPROTO_TCP, TCP_MAXSEG, &packet, sizeof packet);
            slow.back().connect(place);
            // In the first round this sends nothing, and the connection is merely open. In the
            // second, 300000 bytes are announced and none follow.
            slow.back().send(boost::asio::buffer(begun));
        }
        EXPECT_TRUE(client.Get("/ping")) << begun;
    }
}
