/*
 * Sends requests through real sockets to a small local server and checks what comes back, how
 * failures are told apart and when answers arrive. The server listens on its own thread, the HTTP
 * thread carries the transfers, and an answer reaches its callback when the main thread's work is
 * run. So most tests send, wait for the HTTP thread and then run that work, in this order. The
 * clocks, the proxy variables and the online state are shared by the whole process, so changes to
 * them reach beyond one request.
 */
#include "engine/net/Transfer.h"

#include "engine/app/MainThread.h"
#include "engine/net/Exchange.h"
#include "engine/net/HttpThread.h"
#include "engine/object/Link.h"
#include "engine/object/Object.h"
#include "tests/engine/net/Certificate.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/read_until.hpp>
#include <boost/asio/write.hpp>
#include <gtest/gtest.h>
#include <httplib.h>
#include <latch>

using namespace engine;
using Fault = Response::Fault;
using namespace std::literals;

namespace {

/// A server that answers with what it was asked, and misbehaves on demand.
class TransferTest : public testing::Test {
protected:
    httplib::Server server;
    std::latch released{1}; ///< lets /silent go on
    std::string address;

    TransferTest() {
        auto echo = [](const httplib::Request& request, httplib::Response& response) {
            response.set_header("Session", "7");
            // A header that was not sent reads as empty, so a plain GET gives "GET", two spaces
            // and no body.
            response.set_content(request.method + " " + request.get_header_value("Token") +
                                     request.get_header_value("Content-Encoding") + " " + request.body,
                                 "text/plain");
        };
        server.Get("/echo", echo);
        server.Post("/echo", echo);
        auto redirect = [](auto&, httplib::Response& response) { response.set_redirect("/echo"); };
        server.Get("/moved", redirect);
        server.Post("/moved", redirect);
        server.Get("/broken", [](auto&, httplib::Response& response) {
            response.status = 500;
            response.set_content("sorry", "text/plain");
        });
        server.Get("/cut", [](auto&, httplib::Response& response) {
            // It promises 100 bytes but writes 5 at offset 0. The next call comes with a later
            // offset and returns false, which breaks the connection off in the middle of the body.
            response.set_content_provider(100, "application/octet-stream", [](size_t at, size_t, auto& sink) {
                return at == 0 && sink.write("begun", 5);
            });
        });
        server.Get("/time", [](auto&, httplib::Response& response) {
            response.set_content(std::to_string(int(clocks().device())) + " ", "text/plain");
        });
        server.Get("/silent", [this](auto&, auto&) { released.wait(); });
        server.set_keep_alive_max_count(1); // or its end would wait for connections that nobody uses
        // Binding before the thread starts makes the port known here, and lets the system choose a
        // free one.
        address = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1"));
        // The loop below waits until the server runs, so that neither a request nor the stop in
        // the destructor comes too early.
        listening_ = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
    }
    ~TransferTest() override {
        // This must come first: a handler still waiting in /silent would keep the server's thread
        // from ending, and the join would hang.
        released.count_down();
        server.stop();
        listening_.join();
    }

    // Carries one request through to its answer. The callback writes into a local variable, which
    // works because the main thread's work is run before this returns.
    static Response answer(Request request) {
        Response given;
        Transfer transfer = send(std::move(request), [&](const Response& response) { given = response; });
        httpThread().waitForAll();
        EXPECT_FALSE(transfer.over()) << "it comes between two frames";
        runMainThreadWork();
        EXPECT_TRUE(transfer.over());
        return given;
    }

private:
    std::thread listening_;
};

} // namespace

TEST_F(TransferTest, SendsWhatItIsGiven) {
    struct {
        std::string path, wanted;
        std::function<void(Request&)> fillIn = [](Request&) {};
    } const cases[] = {
        {"/echo", "GET moss ",
         [](Request& request) {
             request.headers = {{"Token", "moss"}};
         }},
        {"/echo", "POST  {}", [](Request& request) { request.body = "{}"; }},
        {"/echo", "POST  params=%7B%22a%22%3A%201%7D&b=%C3%A9%26",
         [](Request& request) {
             // Names and values are encoded byte by byte: the brace becomes %7B, and the accented
             // letter, two bytes in UTF-8, becomes %C3%A9.
             request.form = {{"params", "{\"a\": 1}"}, {"b", "\u00e9&"}};
         }},
        {"/echo", "POST deflate to=Pim",
         [](Request& request) {
             request.form = {{"to", "Pim"}};
             // The body "to=Pim" is exactly 6 bytes long and still goes out deflated. In the next
             // case "to=Pims" has 7 and goes out plain.
             request.packedUpTo = 6;
         }},
        {"/echo", "POST  to=Pims",
         [](Request& request) {
             request.form = {{"to", "Pims"}};
             request.packedUpTo = 6;
         }},
        {"/moved", "GET  "},
    };
    for (auto& [path, wanted, fillIn] : cases) {
        Request request = address + path;
        fillIn(request);
        Response response = answer(request);
        EXPECT_TRUE(response.good());
        EXPECT_EQ(response.body, wanted);
        // The server wrote "Session"; the lookup must not mind the case.
        EXPECT_EQ(response.header("session"), "7");
    }
}

TEST_F(TransferTest, AsksAProxyForOtherComputersAlone) {
    // The test server itself plays the proxy. A request sent through a proxy names the whole URL,
    // which fits none of its routes and gives 404, so an echo proves that the request went
    // straight to the server.
    setenv("http_proxy", address.c_str(), true);
    setenv("no_proxy", "none", true); // whatever a developer excepts
    const std::string port = address.substr(address.rfind(':'));
    for (std::string host : {"http://127.0.0.1", "http://LocalHost", "http://0.0.0.0", "127.0.0.1"})
        EXPECT_EQ(answer(host + port + "/echo").body, "GET  ") << host;
    EXPECT_EQ(answer("http://far.example/echo"s).status, 404) << "the proxy knows no such page";
    // Later tests in this process would otherwise go through a proxy that has gone.
    unsetenv("http_proxy");
    unsetenv("no_proxy");
}

TEST_F(TransferTest, TellsWhyNothingCameOfIt) {
    Certificate certificate;
    // Its certificate is signed by itself alone, so no authority vouches for it and the client
    // must refuse it.
    httplib::SSLServer stranger(certificate.get(), certificate.key());
    std::string untrusted = "https://127.0.0.1:" + std::to_string(stranger.bind_to_any_port("127.0.0.1"));
    std::thread listening([&] { stranger.listen_after_bind(); });
    while (!stranger.is_running()) std::this_thread::yield();

    using boost::asio::ip::tcp;
    boost::asio::io_context context;
    // The acceptor listens from here on, so a client can connect before the thread reaches
    // `accept`.
    tcp::acceptor door(context, {boost::asio::ip::address_v4::loopback(), 0});
    std::string cutEarly = "http://127.0.0.1:" + std::to_string(door.local_endpoint().port());
    std::thread cutting([&] {
        tcp::socket socket = door.accept();
        std::string asked;
        read_until(socket, boost::asio::dynamic_buffer(asked), "\r\n\r\n");
        // The reply stops inside a header, and the socket closes when the lambda ends. The status
        // line has arrived by then, which is why 200 is expected beside the fault.
        write(socket, boost::asio::buffer("HTTP/1.1 200 OK\r\nContent-"sv));
    });

    // Fault and status are told separately: a 500 is a complete reply without a fault, and a reply
    // that was cut off keeps its 200. A redirected POST stops at the 302, whereas the GET to
    // /moved in the test above is followed.
    struct {
        std::string address;
        Fault fault;
        int status;
        std::function<void(Request&)> fillIn = [](Request&) {};
    } const cases[] = {
        {address + "/broken", Fault::None, 500},
        {address + "/moved", Fault::None, 302, [](Request& request) { request.body = "for you alone"; }},
        {address + "/cut", Fault::Unreachable, 200},
        {cutEarly, Fault::Unreachable, 200},
        {address + "/silent", Fault::TooSlow, 0, [](Request& request) { request.seconds = 0.05; }},
        {"http://127.0.0.1:1", Fault::Unreachable, 0},
        {untrusted, Fault::Untrusted, 0},
        {"file:///etc/hostname", Fault::Failed, 0},
    };
    for (auto& [place, fault, status, fillIn] : cases) {
        SCOPED_TRACE(place);
        Request request = place;
        fillIn(request);
        Response response = answer(request);
        EXPECT_EQ(response.fault, fault);
        EXPECT_EQ(response.status, status);
        EXPECT_FALSE(response.good());
    }
    stranger.stop();
    listening.join();
    // That thread ends only after a client has connected, so the join relies on the `cutEarly`
    // case having run.
    cutting.join();

    setOnline(false);
    Response response;
    send(address + "/echo", [&](const Response& given) { response = given; });
    // Offline there is nothing to wait for on the HTTP thread; the main thread's work alone must
    // bring the answer.
    runMainThreadWork();
    setOnline(true);
    EXPECT_EQ(response.fault, Fault::Unreachable);
}

TEST_F(TransferTest, EndsQuietlyWhenNobodyCares) {
    int answers = 0;
    auto count = [&](const Response&) { answers++; };
    Object& screen = Object::make("screen");
    // This callback is bound to `screen` and must fall silent once the object is destroyed.
    send(address + "/echo", {&screen, count});
    Transfer cancelled = send(address + "/silent", count), late = send(address + "/echo", count);
    cancelled.cancel();
    screen.destroyNow();
    httpThread().waitForAll(); // also for the cancelled one, whose server is still silent
    // The transfer itself has finished, but its answer has not been delivered yet; cancelling must
    // still hold it back.
    late.cancel();
    runMainThreadWork();
    EXPECT_EQ(answers, 0);

    // Its destructor runs at the end of this test, before the fixture opens the latch, so it
    // cannot count on the server to answer.
    HttpThread ending; // at once, though its request has 30 seconds left
    ending.add(std::shared_ptr<Exchange>(new Exchange{address + "/silent", nullptr}));
}

TEST_F(TransferTest, AScriptsTimeWaitsForTheServer) {
    clocks().play(5.5);
    std::string times;
    for (int i = 0; i < 3; i++) {
        // The handler reads the device clock and drops the fraction, so 5.5, 6.5 and 7.5 become 5,
        // 6 and 7. Were the clock skipped before the server had looked at it, a request would see
        // a later time.
        send(address + "/time", [&](const Response& response) { times += response.body; });
        clocks().skip(1);
    }
    httpThread().waitForAll();
    runMainThreadWork();
    EXPECT_EQ(times, "5 6 7 ");
}

namespace {

class Asker : public Component {
public:
    FIELDS(Asker)
    Routine ask(std::string address) {
        Response response = co_await send(address);
        heard = response.body;
    }
    std::string heard;
};
COMPONENT(Asker)

} // namespace

TEST_F(TransferTest, AnswersARoutine) {
    // The answer has to be delivered before the routines get their frame, so that `ask` has gone
    // on by the time this returns.
    auto nextFrame = [] {
        httpThread().waitForAll();
        runMainThreadWork();
        clocks().advance(0.1f);
        routines().frame();
    };
    Object& screen = Object::make("screen");
    auto& asker = screen.add<Asker>();
    asker.ask(address + "/echo");
    nextFrame();
    EXPECT_EQ(asker.heard, "GET  ");

    asker.ask(address + "/echo");
    screen.destroyNow(); // the answer finds nobody
    nextFrame();
}
